/*
 * Shows the teacher's bank card, lets him delete it after a question, and leads to the form that
 * adds or replaces it. The card is requested when the component mounts, and everything shown then
 * follows the store's `card`, `loading` and `loadingError`. Deletion goes from the cross to an
 * alert and from there to the store's controls, with no state kept here.
 */
import {
  mdiArrowRightCircleOutline,
  mdiCloseCircleOutline,
  mdiCreditCardOutline,
  mdiPencilOutline,
  mdiPlus,
} from '@mdi/js';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BankCard } from '../../../api';
import { SITE_URL } from '../../../app/config';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette } from '../../../app/theme';
import { selectBankCards } from '../../../features/settings/settings';
import { showAlert } from '../../../services';
import { Icon, LightButtonWithIcon, Notice, Spinner, Text, Touchable, useMediaQuery } from '../../../ui';
import { LoadFailure } from '../../../widgets/LoadFailure';

const siteName = SITE_URL.replace(/^https?:\/\//, '');

const Card = ({ card, onDelete }: { card: BankCard; onDelete: () => void }) => {
  // Only the alert's second action calls `onDelete`; the press on the cross merely asks. Where
  // `showAlert` is undefined, the press does nothing.
  const askToDelete = () =>
    showAlert?.({
      message: `Вы действительно хотите удалить карту ${card.mask}?`,
      actions: [
        { title: 'Отмена', type: 'cancel' },
        { title: 'Удалить', onPress: onDelete },
      ],
    });
  return (
    <View style={styles.card}>
      <Icon path={mdiCreditCardOutline} color={Palette.Primary()} />
      <View style={styles.name}>
        <Text fontStyle="medium">{card.paymentSystem}</Text>
        <Text appearance="secondary">{card.mask}</Text>
      </View>
      <Touchable aria-label="Удалить карту" hitSlop={10} onPress={askToDelete}>
        <Icon path={mdiCloseCircleOutline} color={Palette.Gray150()} />
      </Touchable>
    </View>
  );
};

/** The card that pupils' payments go to. */
export const BankCardSettings = () => {
  const { navigate } = useNavigation();
  const { card, loading, loadingError, controls } = useSelector(selectBankCards);
  const { desktop } = useMediaQuery(mediaQueries);
  useEffect(() => {
    // The braces keep the call's result from being returned, as React would take a returned value
    // for the effect's cleanup.
    controls.getBankCards();
  }, [controls]);

  // The spinner takes the card's place while loading. A failure is independent of both: it is
  // shown below whatever card the store still has, and its retry repeats the request made on
  // mount. The button stays in each of these states and opens the same screen whether a card is
  // added or changed.
  return (
    <View style={[styles.section, desktop && styles.half]}>
      <Notice>
        <Text fontSize={15} lineHeight={22} style={styles.terms}>
          {`Добавляя банковскую карту, вы соглашаетесь оплачивать комиссию за новых учеников, найденных на ${siteName}, согласно условиям.`}
        </Text>
        <Icon path={mdiArrowRightCircleOutline} style={styles.arrow} />
      </Notice>
      {loading ? (
        <Spinner style={styles.card} />
      ) : (
        card && <Card card={card} onDelete={() => controls.deleteProfileBankCard(card.id)} />
      )}
      {loadingError && <LoadFailure message="Ошибка при загрузке банковской карты" onRetry={controls.getBankCards} />}
      <LightButtonWithIcon
        icon={card ? mdiPencilOutline : mdiPlus}
        text={card ? 'Изменить карту' : 'Добавить карту'}
        onPress={() => navigate(Screens.AddBankCard)}
      />
    </View>
  );
};

/**
 * `card` also styles the spinner, so the row keeps its height of 60 when loading ends and a card
 * appears.
 */
const styles = StyleSheet.create({
  section: { gap: 15 },
  half: { width: '50%' },
  terms: { flex: 1 },
  arrow: { alignSelf: 'center', marginLeft: 15 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 60 },
  name: { flex: 1, gap: 3 },
});
