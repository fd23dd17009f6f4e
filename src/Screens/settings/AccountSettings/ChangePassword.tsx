import { StyleSheet, View } from 'react-native';
import { useChangePassword } from '../../../features/settings/account';
import { Button, Input } from '../../../ui';
import { SettingsModal } from '../SettingsModal';
import { SettingsResultView } from '../SettingsResultView';

const Form = ({ onRequestClose }: { onRequestClose: () => void }) => {
  const { state, controls } = useChangePassword();
  if (state.passwordChanged) {
    return <SettingsResultView onClose={onRequestClose}>Пароль успешно изменен</SettingsResultView>;
  }
  const common = {
    secureTextEntry: true,
    blurOnSubmit: false,
    onSubmitEditing: controls.savePassword,
  } as const;
  return (
    <View style={styles.form}>
      <View>
        <Input
          {...common}
          label="Текущий пароль"
          autoFocus
          autoComplete="current-password"
          value={state.oldPassword}
          onChangeText={controls.setOldPassword}
          invalidMessage={state.oldPasswordInvalidMessage}
        />
      </View>
      <View>
        <Input
          {...common}
          label="Новый пароль"
          autoComplete="new-password"
          value={state.newPassword}
          onChangeText={controls.setNewPassword}
          invalidMessage={state.newPasswordInvalidMessage}
        />
      </View>
      <View>
        <Input
          {...common}
          label="Новый пароль еще раз"
          autoComplete="new-password"
          value={state.confirmNewPassword}
          onChangeText={controls.setConformPassword}
          invalidMessage={state.confirmPasswordInvalidMessage}
        />
      </View>
      <Button loading={state.loading} onPress={controls.savePassword}>
        Сохранить
      </Button>
    </View>
  );
};

type ChangePasswordProps = { visible: boolean; onRequestClose: () => void };

export const ChangePassword = (props: ChangePasswordProps) => (
  <SettingsModal {...props} headingTitle="Изменение пароля">
    <Form onRequestClose={props.onRequestClose} />
  </SettingsModal>
);

const styles = StyleSheet.create({ form: { gap: 20 } });
