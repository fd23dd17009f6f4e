import { mdiPencil, mdiPlusCircleOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { type UserContact, UserContactType } from '../../../api';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { Palette, uiProperties } from '../../../app/theme';
import { selectContacts } from '../../../features/lessonCourses/pupilProfile';
import { linkTo } from '../../../platform/openUrl';
import { LightButtonWithIcon, Text, Touchable } from '../../../ui';
import { SectionHeader } from './SectionHeader';

const MOST_CONTACTS = 3;

/** The order's contact and the client's are theirs to change. */
const isEditable = ({ contactType }: UserContact) =>
  contactType !== UserContactType.LessonCourseOrder && contactType !== UserContactType.LessonCourseClient;

type ContactProps = { contact: UserContact; onPressEdit: (contact: UserContact) => void };

const Contact = ({ contact, onPressEdit }: ContactProps) => (
  <View style={styles.contact}>
    <Touchable {...linkTo(`tel:${contact.phoneNumber}`)} style={styles.person}>
      <Text numberOfLines={1}>{contact.alias || contact.name}</Text>
      <Text selectable appearance="secondary">
        {contact.phoneNumber}
      </Text>
    </Touchable>
    {isEditable(contact) && (
      <LightButtonWithIcon
        icon={mdiPencil}
        iconSize={18}
        text="Редактировать"
        textStyle={styles.editText}
        wrapperStyle={styles.edit}
        onPress={() => onPressEdit(contact)}
      />
    )}
  </View>
);

/** Who can see and pay the lessons. */
export const Contacts = () => {
  const { navigate } = useNavigation();
  const contacts = useSelector(selectContacts) ?? [];
  return (
    <View style={styles.section}>
      <SectionHeader title="Контакты" />
      <Text appearance="secondary" lineHeight={22}>
        Пользователи с этими номерами телефонов могут видеть и оплачивать свои занятия с вами.
      </Text>
      {contacts.map((contact) => (
        <Contact
          key={contact.id}
          contact={contact}
          onPressEdit={(userContact) => navigate(Screens.EditLessonCourseUserContact, { userContact })}
        />
      ))}
      {contacts.length < MOST_CONTACTS && (
        <LightButtonWithIcon
          icon={mdiPlusCircleOutline}
          text="Добавить контакт"
          onPress={() => navigate(Screens.EditLessonCourseUserContact, {})}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 15 },
  contact: {
    alignItems: 'center',
    backgroundColor: Palette.Gray240(),
    borderRadius: uiProperties.roundness.formItem,
    flexDirection: 'row',
    gap: 10,
    justifyContent: 'space-between',
    padding: 15,
  },
  person: { flexShrink: 1, gap: 4 },
  edit: { minHeight: 33, paddingVertical: 0 },
  editText: { fontSize: 14, marginLeft: 5 },
});
