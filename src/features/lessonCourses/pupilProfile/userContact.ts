import {
  deleteTeacherLessonCourseUserContactMW,
  getLessonCourseFullMW,
  saveTeacherLessonCourseUserContactMW,
  type UserContact,
  UserContactType,
} from '../../../api';
import { emit, TeacherLessonCoursesEvents } from '../../../app/events';
import type { SetState } from '../../../app/store';
import { asDeleted, tellRefusal } from '../../../services';
import { createOnce } from '../../createOnce';
import { createFormWork } from '../../formWork';
import type { CourseRecords } from './records';
import { type GetProfile, type PupilProfileState, pupilProfileInitialState } from './state';

type Form = PupilProfileState['editLessonCourseUserContact'];

const findMistakes = ({ alias, phoneNumber }: Form) => ({
  alias: alias ? '' : 'Необходимо заполнить имя',
  phoneNumber: phoneNumber ? '' : 'Необходимо заполнить телефон',
});

const toContact = ({ alias: typed, phoneNumber, userContact }: Form, lessonCourseId: number): UserContact => {
  const alias = typed.trim();
  if (userContact) return { ...userContact, alias, name: userContact.name || alias, phoneNumber };
  const contactType = UserContactType.LessonCourseAdditional;
  return { id: 0, lessonCourseId, contactType, alias, name: alias, phoneNumber, email: '' };
};

const withContact = (contacts: readonly UserContact[], saved: UserContact) =>
  contacts.some(({ id }) => id === saved.id)
    ? contacts.map((contact) => (contact.id === saved.id ? saved : contact))
    : [...contacts, saved];

const find = async (sent: UserContact, known: readonly UserContact[]) => {
  const isThis = ({ id }: UserContact) => (sent.id ? id === sent.id : known.every((contact) => contact.id !== id));
  const { contacts } = await getLessonCourseFullMW({ lessonCourseId: sent.lessonCourseId });
  return contacts.find(
    (contact) => isThis(contact) && contact.alias === sent.alias && contact.phoneNumber === sent.phoneNumber,
  );
};

/** The form of one contact of a pupil: of a new one, or of one that he has. */
export const createUserContactControls = (
  getState: GetProfile,
  setState: SetState<PupilProfileState>,
  records: CourseRecords,
) => {
  const change = (part: Partial<Form>) =>
    setState({ editLessonCourseUserContact: { ...getState().editLessonCourseUserContact, ...part } });
  const fill = (field: keyof Form['validity'], value: string) => {
    const { validity } = getState().editLessonCourseUserContact;
    change({ [field]: value, validity: { ...validity, [field]: '' } });
  };
  const saveOnce = createOnce<readonly UserContact[]>();
  const { open, reset, send } = createFormWork<'saving' | 'deleting'>({
    setBusy: (flag, isBusy) => change({ [flag]: isBusy }),
    clear: () => change(pupilProfileInitialState.editLessonCourseUserContact),
  });

  return {
    /** Begins with a contact or with an empty form; the returned clean-up forgets it. */
    initialize: (given?: UserContact) => {
      const close = open();
      if (given) {
        // A page that Forward brings back was given the contact as it was when that page was first opened.
        const userContact = getState().lessonCourse?.contacts.find(({ id }) => id === given.id) ?? given;
        const { alias, name, phoneNumber } = userContact;
        change({ userContact, alias: alias || name || '', phoneNumber: phoneNumber || '' });
      }
      return close;
    },
    reset,

    setUserContactAlias: (alias: string) => fill('alias', alias),
    setUserContactPhoneNumber: (phoneNumber: string) => fill('phoneNumber', phoneNumber),

    saveLessonCourseUserContact: async () => {
      const { lessonCourse: course, editLessonCourseUserContact: form } = getState();
      const validity = findMistakes(form);
      const isInvalid = validity.alias || validity.phoneNumber;
      if (isInvalid) change({ validity });
      if (!course || isInvalid) return false;
      return send('saving', async () => {
        const userContact = toContact(form, course.id);
        const { success, result, errorMessage } = await saveOnce({
          deed: JSON.stringify(userContact),
          known: course.contacts,
          call: () => saveTeacherLessonCourseUserContactMW({ userContact }),
          find: (known) => find(userContact, known),
        });
        if (!success || !result) {
          tellRefusal(errorMessage);
          return false;
        }
        const changed = records.change(course, ({ contacts }) => ({ contacts: withContact(contacts, result) }));
        emit(TeacherLessonCoursesEvents.SAVE_LESSON_COURSE_USER_CONTACT, changed);
        return true;
      });
    },

    deleteLessonCourseUserContact: async () => {
      const { lessonCourse: course, editLessonCourseUserContact } = getState();
      const id = editLessonCourseUserContact.userContact?.id;
      if (!course || !id) return false;
      return send('deleting', async () => {
        const { success, errorMessage } = await deleteTeacherLessonCourseUserContactMW({ id }).catch(asDeleted);
        if (!success) {
          tellRefusal(errorMessage);
          return false;
        }
        const changed = records.change(course, ({ contacts }) => ({
          contacts: contacts.filter((contact) => contact.id !== id),
        }));
        emit(TeacherLessonCoursesEvents.DELETE_LESSON_COURSE_USER_CONTACT, changed);
        return true;
      });
    },
  };
};
