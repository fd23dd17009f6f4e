import { type Person, samePhone, type World } from '../world';

/** His courses know a client by his number, so it changes there too. */
export const changePhone = ({ courses }: World, person: Person, phoneNumber: string) => {
  for (const contact of courses.flatMap(({ contacts }) => contacts))
    if (samePhone(contact.phoneNumber, person.phoneNumber)) contact.phoneNumber = phoneNumber;
  person.phoneNumber = phoneNumber;
};
