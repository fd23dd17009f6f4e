import { StyleSheet, View } from 'react-native';
import { useChangeEmail } from '../../../features/settings/account';
import { Button, Input, Text } from '../../../ui';
import { SettingsModal } from '../SettingsModal';
import { SettingsResultView } from '../SettingsResultView';

type FormProps = { email: string; onEmailChanged: (email: string) => void; onRequestClose: () => void };

const Form = ({ email, onEmailChanged, onRequestClose }: FormProps) => {
  const { state, controls } = useChangeEmail({ initialEmail: email, onEmailChanged });
  if (state.emailChanged) {
    return (
      <SettingsResultView onClose={onRequestClose}>
        E-mail успешно изменен. На адрес <Text fontStyle="medium">{email}</Text> отправлена ссылка для подтверждения.
      </SettingsResultView>
    );
  }
  return (
    <View style={styles.form}>
      <View>
        <Input
          label="E-mail"
          autoFocus
          autoComplete="email"
          inputMode="email"
          blurOnSubmit={false}
          value={state.email}
          onChangeText={controls.setEmail}
          onSubmitEditing={controls.saveEmail}
          invalidMessage={state.invalidMessage}
        />
      </View>
      <Button loading={state.loading} onPress={controls.saveEmail}>
        Сохранить
      </Button>
    </View>
  );
};

export const ChangeEmail = ({ visible, ...form }: FormProps & { visible: boolean }) => (
  <SettingsModal visible={visible} onRequestClose={form.onRequestClose} headingTitle="Изменение E-mail">
    <Form {...form} />
  </SettingsModal>
);

const styles = StyleSheet.create({ form: { gap: 20 } });
