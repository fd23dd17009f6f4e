import { useEffect } from 'react';
import { View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectBankCards } from '../../../features/settings/settings';
import { SettingsResultView } from '../SettingsResultView';
import { AddBankCardForm } from './AddBankCardForm';

const FAILURE =
  'При добавлении карты произошла ошибка. Пожалуйста, попробуйте еще раз, если ошибка повторится, обратитесь в поддержку.';

/** Gives the teacher another card for payouts. */
const AddBankCard = () => {
  const { goBack } = useNavigation();
  const { success, error, controls } = useSelector(selectBankCards);
  useEffect(() => controls.initializeAddBankCardForm(), [controls]);
  return (
    <View style={{ flexGrow: 1, minHeight: 429, padding: 15 }}>
      {error || success ? (
        <SettingsResultView type={error ? 'error' : 'success'} onClose={goBack}>
          {error ? FAILURE : 'Карта успешно добавлена'}
        </SettingsResultView>
      ) : (
        <AddBankCardForm />
      )}
    </View>
  );
};

export default AddBankCard;
