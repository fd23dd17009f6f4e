/*
 * Draws the full description of a teacher: as others see it, as the teacher does, and for one with
 * little to tell.
 */
import { TeacherInfo } from '../../src/widgets';
import type { States } from '../exhibit';
import { teacherNumber } from '../samples';

export const size = { width: 1000, height: 700 };

export const states: States = {
  'everything told': <TeacherInfo teacher={teacherNumber(2)} videoIdPrefix="full" />,
  'as the teacher reads it': <TeacherInfo isMyInfo teacher={teacherNumber(2)} />,
  'little told': <TeacherInfo teacher={teacherNumber(6)} videoIdPrefix="full" />,
};
