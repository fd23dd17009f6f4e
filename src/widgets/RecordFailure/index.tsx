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

/** In place of a record that wasn't loaded. Where there is none, or the server says why not, another try can't help. */
export const RecordFailure = ({ error, message, missing = message, onRetry }: RecordFailureProps) => {
  if (isMissingRecord(error)) return <NoSuchRecord message={missing} />;
  const reason = isRefused(error) && getServerReason(error);
  if (reason) return <NoSuchRecord message={reason} />;
  return <LoadFailure message={message} onRetry={onRetry} />;
};
