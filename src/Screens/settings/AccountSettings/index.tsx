import { mdiPencilOutline } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectAccount } from '../../../features/settings/settings';
import { useMediaQuery } from '../../../ui';
import { FieldButton } from '../FieldButton';
import { ChangeEmail } from './ChangeEmail';
import { ChangePassword } from './ChangePassword';
import { ChangePhone } from './ChangePhone';

type DialogName = 'phone' | 'email' | 'password';

/** What the user signs in with. */
export const AccountSettings = () => {
  const { phoneNumber, email, controls } = useSelector(selectAccount);
  const changeUserInfo = useSelector(({ session }) => session.controls.changeUserInfo);
  const { desktop } = useMediaQuery(mediaQueries);
  const [opened, setOpened] = useState<DialogName>();
  const close = () => setOpened(undefined);
  const field = (name: DialogName) => ({ icon: mdiPencilOutline, onPress: () => setOpened(name) });
  const dialog = (name: DialogName) => ({ visible: opened === name, onRequestClose: close });
  const takePhone = (changed: string) => {
    controls.setPhoneNumber(changed);
    // His next order is sent with it.
    changeUserInfo({ phoneNumber: changed });
  };
  return (
    <View style={[styles.fields, desktop && styles.half]}>
      <FieldButton {...field('phone')} label="Номер телефона" value={phoneNumber} />
      <FieldButton {...field('email')} label="E-mail" value={email} />
      <FieldButton {...field('password')} label="Пароль" value="*****" />
      <ChangePhone {...dialog('phone')} phone={phoneNumber} onPhoneChanged={takePhone} />
      <ChangeEmail {...dialog('email')} email={email} onEmailChanged={controls.setEmail} />
      <ChangePassword {...dialog('password')} />
    </View>
  );
};

const styles = StyleSheet.create({
  fields: { gap: 20 },
  half: { width: '50%' },
});
