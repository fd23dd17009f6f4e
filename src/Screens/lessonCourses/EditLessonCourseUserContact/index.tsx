import { useEffect } from 'react';
import { View } from 'react-native';
import type { UserContact } from '../../../api';
import { type Screens, useNavigation, useParams } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectEditUserContact } from '../../../features/lessonCourses/pupilProfile';
import { Button, Input, PhoneInput } from '../../../ui';
import { FormPage } from '../../../widgets/FormPage';

declare module '../../../app/navigation' {
  interface RouteParams {
    /** A new contact without it. */
    EditLessonCourseUserContact: { userContact?: UserContact };
  }
}

/** Adds, changes or deletes a contact of the pupil whose profile lies beneath. */
const EditLessonCourseUserContact = () => {
  const { setOptions, goBack } = useNavigation();
  const { userContact } = useParams<Screens.EditLessonCourseUserContact>();
  const { alias, phoneNumber, validity, saving, deleting, controls } = useSelector(selectEditUserContact);

  useEffect(() => {
    setOptions({ title: userContact ? 'Редактировать контакт' : 'Добавить контакт' });
    return controls.initialize(userContact);
  }, [userContact, controls, setOptions]);

  const isBusy = saving || deleting;
  /** A reply that comes after this page was left closes no other. */
  const closeAfter = async (work: Promise<boolean>) => {
    if (await work) goBack();
  };

  return (
    <FormPage
      buttons={
        <>
          {!!userContact?.id && (
            <Button
              appearance="light"
              loading={deleting}
              disabled={saving}
              onPress={() => closeAfter(controls.deleteLessonCourseUserContact())}
              style={{ flex: 1 }}
            >
              Удалить
            </Button>
          )}
          <Button
            loading={saving}
            disabled={deleting}
            onPress={() => closeAfter(controls.saveLessonCourseUserContact())}
            style={{ flex: 1 }}
          >
            Сохранить
          </Button>
        </>
      }
    >
      <View>
        <Input
          label="Имя"
          autoCapitalize="words"
          value={alias}
          onChangeText={controls.setUserContactAlias}
          disabled={isBusy}
          invalidMessage={validity.alias}
        />
      </View>
      <View>
        <PhoneInput
          label="Номер телефона"
          value={phoneNumber}
          onChange={(phone) => controls.setUserContactPhoneNumber(phone?.phoneNumber ?? '')}
          disabled={isBusy}
          invalidMessage={validity.phoneNumber}
        />
      </View>
    </FormPage>
  );
};

export default EditLessonCourseUserContact;
