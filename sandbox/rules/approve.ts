import { EntityChangesState } from '../../src/api/records';
import { DocumentVerificationStatus } from '../../src/enums';
import type { Teacher } from '../world';

const { InProcess, Approved } = DocumentVerificationStatus;

const approved = (status: DocumentVerificationStatus) => (status === InProcess ? Approved : status);

/** The service has looked at the documents that the teacher sent and at the changes of his profile, and accepts them. */
export const approveTeacher = (teacher: Teacher) => {
  teacher.personVerification = approved(teacher.personVerification);
  teacher.statusVerification = approved(teacher.statusVerification);
  for (const [id, status] of Object.entries(teacher.diplomaVerifications))
    if (status !== undefined) teacher.diplomaVerifications[Number(id)] = approved(status);
  teacher.changesState = EntityChangesState.FullyProcessed;
};
