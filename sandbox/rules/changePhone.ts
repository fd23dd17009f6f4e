import { type Person, samePhone, type World } from '../world';

/** His courses know a client by his number, so it changes there too. */
export const changePhone = ({ courses }: World, person: Person, phoneNumber: string) => {
  for (const course of courses) {
    if (samePhone(course.studentPhone, person.phoneNumber)) course.studentPhone = phoneNumber;
    for (const contact of course.contacts)
      if (samePhone(contact.phoneNumber, person.phoneNumber)) contact.phoneNumber = phoneNumber;
  }
  person.phoneNumber = phoneNumber;
};
