const SECRETS = new Set([
  'password',
  'oldPassword',
  'newPassword',
  'confirmationCode',
  'token',
  'deviceToken',
  'newToken',
  'oldToken',
  'captchaToken',
  'paymentToken',
  'sdkKey',
  'phoneVerificationHash',
  // The same hash in the calls that send and check a code.
  'hash',
]);

const HIDDEN = '***';

/** A copy for the console and for errors, without the members that nobody may read there. */
export const withoutSecrets = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (typeof value !== 'object' || !value || Object.getPrototypeOf(value) !== Object.prototype) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !SECRETS.has(name))
      .map(([name, member]) => [name, withoutSecrets(member)]),
  );
};

/** A reply that is a bare text may be a link that signs its reader in. */
export const replyWithoutSecrets = (body: unknown) =>
  typeof body === 'string' && body ? HIDDEN : withoutSecrets(body);

const SECRETS_IN_QUERY = new RegExp(`([?&](?:${[...SECRETS].join('|')})=)[^&]*`, 'g');

export const addressWithoutSecrets = (address: string) => address.replace(SECRETS_IN_QUERY, `$1${HIDDEN}`);
