import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectBankCards } from '../../../features/settings/settings';
import { Spinner, useMediaQuery } from '../../../ui';
import { SettingsResultView } from '../SettingsResultView';
import { AddBankCardForm } from './AddBankCardForm';

const FAILURE =
  'При добавлении карты произошла ошибка. Пожалуйста, попробуйте еще раз. Если ошибка повторится, обратитесь в поддержку.';

/** Gives the teacher another card for payouts. */
const AddBankCard = () => {
  const { goBack } = useNavigation();
  const { saving, success, error, controls } = useSelector(selectBankCards);
  const { desktop } = useMediaQuery(mediaQueries);
  useEffect(() => controls.initializeAddBankCardForm(), [controls]);
  return (
    <View style={[styles.page, desktop && styles.dialog]}>
      {error || success ? (
        <SettingsResultView type={error ? 'error' : 'success'} onClose={goBack}>
          {error ? FAILURE : 'Карта успешно добавлена'}
        </SettingsResultView>
      ) : saving ? (
        <Spinner style={{ flex: 1 }} />
      ) : (
        <AddBankCardForm />
      )}
    </View>
  );
};

export default AddBankCard;

const styles = StyleSheet.create({
  page: { flexGrow: 1, minHeight: 429, padding: 15 },
  dialog: { padding: 30 },
});
