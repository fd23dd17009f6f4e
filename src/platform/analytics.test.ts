import { expect, it, vi } from 'vitest';

const sent = vi.hoisted(() => [] as unknown[]);

vi.mock('@appmetrica/react-native-analytics', () => {
  const attribute = (name: string) => ({ withValue: (value: unknown) => ({ [name]: value }) });
  let isActive = false;
  return {
    default: {
      activate: () => {
        isActive = true;
      },
      setUserProfileID: (id: string) => sent.push({ id }),
      reportUserProfile: ({ values }: { values: object }) => sent.push(values),
      reportError: (identifier: string, message: string) => {
        if (!isActive) throw new Error('Not activated');
        sent.push({ identifier, message });
      },
    },
    Attributes: {
      customNumber: attribute,
      customBoolean: attribute,
      customString: attribute,
      notificationsEnabled: () => attribute('notificationsEnabled'),
    },
    UserProfile: class {
      values = {};
      apply(value: object) {
        Object.assign(this.values, value);
        return this;
      }
    },
  };
});

it('tells the service who uses the app, and groups failures by their stack', async () => {
  const phone = await vi.importActual<typeof import('./analytics')>('./analytics.ts');
  phone.reportUserProfile({ id: 5, areaId: 0, isTeacher: true, isClient: false, version: '3.0.2 (171), api: 2.0' });
  phone.reportError({ stack: 'at list', message: 'no list' });
  phone.reportError({ message: 'no stack' });
  expect(sent).toEqual([
    { id: '5' },
    {
      area_id: 0,
      has_user_id: true,
      is_prod: true,
      is_teacher: true,
      is_client: false,
      version: '3.0.2 (171), api: 2.0',
    },
    { identifier: 'at list', message: 'no list' },
    { identifier: 'no stack', message: 'no stack' },
  ]);
});
