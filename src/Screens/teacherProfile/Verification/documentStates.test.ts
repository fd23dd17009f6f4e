import { expect, it } from 'vitest';
import { DocumentVerificationStatus } from '../../../enums';
import { getEducationsStatus } from './documentStates';

const { NotSet, InProcess, Approved, Declined, Obsolete } = DocumentVerificationStatus;

it.each([
  [[], Approved],
  [[Approved, InProcess, NotSet], InProcess],
  [[Obsolete, Declined, Approved], Declined],
])('diplomas in the states %j are %i together', (states, together) => {
  expect(getEducationsStatus(states.map((verificationState) => ({ verificationState })))).toBe(together);
});
