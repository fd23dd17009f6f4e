/*
 * Draws the description of a request in four statuses.
 */
import { TeacherRequestStatus } from '../../src/enums';
import { TeacherRequestStatusDescription } from '../../src/widgets/TeacherRequestStatusDescription';
import type { States } from '../exhibit';

/**
 * The viewing date is the same for every status, so whatever differs between the states comes from
 * the status alone.
 */
const of = (status: TeacherRequestStatus) => (
  <TeacherRequestStatusDescription request={{ status, clientViewedDate: '2026-03-10T12:00:00' }} />
);

export const size = { width: 320 };

export const states: States = {
  sent: of(TeacherRequestStatus.InProcess),
  'seen by the client': of(TeacherRequestStatus.ViewedByClient),
  accepted: of(TeacherRequestStatus.Accepted),
  rejected: of(TeacherRequestStatus.Rejected),
};
