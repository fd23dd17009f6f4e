import { useState } from 'react';
import { View } from 'react-native';
import { ChangePhone as PhoneForm } from '../../../widgets';
import { SettingsModal } from '../SettingsModal';
import { SettingsResultView } from '../SettingsResultView';

type ContentProps = { phone: string; onPhoneChanged: (phoneNumber: string) => void; onRequestClose: () => void };

const Content = ({ phone, onPhoneChanged, onRequestClose }: ContentProps) => {
  const [isChanged, setIsChanged] = useState(false);
  if (isChanged) {
    return <SettingsResultView onClose={onRequestClose}>Номер телефона успешно изменен</SettingsResultView>;
  }
  return (
    <View style={{ flexGrow: 1, minHeight: 200 }}>
      <PhoneForm
        initialPhone={phone}
        onPhoneConfirmed={({ phoneNumber }) => {
          onPhoneChanged(phoneNumber);
          setIsChanged(true);
        }}
      />
    </View>
  );
};

export const ChangePhone = ({ visible, ...content }: ContentProps & { visible: boolean }) => (
  <SettingsModal visible={visible} onRequestClose={content.onRequestClose} headingTitle="Изменение номера телефона">
    <Content {...content} />
  </SettingsModal>
);
