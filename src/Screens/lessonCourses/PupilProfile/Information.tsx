/*
 * Joins two order buttons with two text fields, all fed by one selector. The fields hold no state
 * of their own: each shows a draft from the store, and typing goes straight back through the
 * controls. That is why there is no save button here. Without an order the buttons are left out
 * and the fields remain.
 */
import { mdiAccountStarOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectInformation } from '../../../features/lessonCourses/pupilProfile';
import { Input, LightButtonWithIcon } from '../../../ui';
import { dvlOrders } from '../../../widgets/icons';
import { SectionHeader } from './SectionHeader';

/** The pupil's order, and what the teacher notes about him; the notes save themselves. */
export const Information = () => {
  const { navigate } = useNavigation();
  // The order may be absent. The double negation below makes a boolean of its id, because a bare 0
  // or empty text would itself be rendered, outside a Text. Both buttons need the id, one to open
  // the order and the other to request the review.
  const { orderId, draftPupilName, draftNotes, reviewIsRequested, controls, reviewRequestControls } =
    useSelector(selectInformation);
  return (
    <View style={styles.section}>
      <SectionHeader title="Информация" />
      {!!orderId && (
        <View>
          <LightButtonWithIcon
            icon={dvlOrders}
            text={`Показать заявку № ${orderId}`}
            onPress={() => navigate(Screens.MyOrder, { id: orderId })}
          />
          <LightButtonWithIcon
            icon={mdiAccountStarOutline}
            text="Запросить отзыв ученика"
            loading={reviewIsRequested}
            onPress={() => reviewRequestControls.requestReview(orderId)}
          />
        </View>
      )}
      <View>
        <Input
          label="Имя ученика (видно только вам)"
          autoCapitalize="words"
          value={draftPupilName}
          onChangeText={controls.setDraftPupilName}
        />
      </View>
      <View>
        <Input
          label="Заметка (видна только вам)"
          autoCapitalize="sentences"
          multiline
          autoGrow
          value={draftNotes}
          onChangeText={controls.setDraftNotes}
          inputStyle={styles.notes}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: 20 },
  notes: { height: 120 },
});
