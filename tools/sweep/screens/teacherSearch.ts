/*
 * Opens teachers' pages without steps, once signed out and once signed in.
 */
import type { Entries } from '../entry';

export default {
  TeacherInfo: { at: '/teacherinfo/2', other: '/teacherinfo/101' },
  'TeacherInfo, who has told little': { as: 5, at: '/teacherinfo/6' },
} satisfies Entries;
