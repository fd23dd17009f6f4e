import { getServerReason, isMissingRecord, isRefused } from '../../services';
import { LoadFailure } from '../LoadFailure';
import { NoSuchRecord } from '../NoSuchRecord';

type RecordFailureProps = {
  /** What the load has ended with. */
  error: unknown;
  message: string;
  /** Instead of the message, where there is no such record. */
  missing?: string;
  onRetry: () => void;
};

/** In place of a record that wasn't loaded. Where there is none, or the server refuses it, another try can't help. */
export const RecordFailure = ({ error, message, missing = message, onRetry }: RecordFailureProps) => {
  if (isMissingRecord(error)) return <NoSuchRecord message={missing} />;
  if (isRefused(error)) return <NoSuchRecord message={getServerReason(error) || message} />;
  return <LoadFailure message={message} onRetry={onRetry} />;
};
