import { DESIRED_EXAM_RESULT_SELECT_DATA, EXAM_RESULT_SELECT_DATA } from '../../orderParams/constants';
import { type FieldProps, singleChoice } from './singleChoice';

const Current = singleChoice('examResult', EXAM_RESULT_SELECT_DATA, 'column');
const Desired = singleChoice('examResult', DESIRED_EXAM_RESULT_SELECT_DATA, 'column');

type ExamResultSelectProps = FieldProps<'examResult'> & { desired?: boolean };

/** The score that the pupil would reach now, or the one that he wants. */
export const ExamResultSelect = ({ desired = false, ...field }: ExamResultSelectProps) =>
  desired ? <Desired {...field} /> : <Current {...field} />;
