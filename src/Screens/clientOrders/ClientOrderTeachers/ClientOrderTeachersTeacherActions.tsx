import { mdiCancel, mdiClockOutline, mdiSwapHorizontal } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries, Palette, uiProperties } from '../../../app/theme';
import { OrderState } from '../../../enums';
import { Button, type StyleSets, useMediaQuery } from '../../../ui';
import { CallButton } from '../CallButton';
import { IconAndText } from '../IconAndText';
import { useTeacherAction } from '../useTeacherAction';
import { RemoveButtons } from './RemoveButtons';

type ClientOrderTeachersTeacherActionsProps = {
  /** The client is at something with any of the order's teachers. */
  loading: boolean;
  teacherId: number;
  cellPhone?: string | null;
  isAppointable: boolean;
  isUnsuitableForClient: boolean;
  isUnsuitableForTeacher: boolean;
  absoluteFillObjectWhenRemoveTimerActive?: boolean;
};

const SECONDS_TO_THINK_AGAIN = 6;

const Answer = ({ icon, text, color }: { icon: string; text: string; color: string }) => (
  <View style={styles.answer}>
    <IconAndText icon={icon} text={text} color={color} />
  </View>
);

/** Where the client stands with a teacher who is tied to his order, and what he can do about it. */
export const ClientOrderTeachersTeacherActions = ({
  loading,
  teacherId,
  cellPhone,
  isAppointable,
  isUnsuitableForClient,
  isUnsuitableForTeacher,
  absoluteFillObjectWhenRemoveTimerActive = true,
}: ClientOrderTeachersTeacherActionsProps) => {
  const { select } = useMediaQuery(mediaQueries);
  const { orderId, isFinished, controls } = useSelector(({ clientOrder: { state, orderTeachersControls } }) => ({
    orderId: state.orderId,
    isFinished: state.order?.state === OrderState.Finished,
    controls: orderTeachersControls,
  }));
  const { isBusy, run } = useTeacherAction(teacherId);
  const [isCountingDown, setIsCountingDown] = useState(false);
  if (!orderId) return null;

  const getStanding = () => {
    if (cellPhone) return <CallButton cellPhone={cellPhone} />;
    if (isAppointable) {
      return (
        !isFinished && (
          <Button
            loading={isBusy}
            disabled={loading && !isBusy}
            onPress={() => run(controls.appointTeacher)}
            style={styles.button}
          >
            <IconAndText icon={mdiSwapHorizontal} text="Обменяться контактами" color={Palette.White()} />
          </Button>
        )
      );
    }
    return isUnsuitableForTeacher ? (
      <Answer icon={mdiCancel} text="Репетитор отказался" color={Palette.Danger()} />
    ) : (
      <Answer icon={mdiClockOutline} text="Ждем ответ репетитора" color={Palette.Primary()} />
    );
  };

  return (
    <>
      {/* Under a countdown that covers it, the place stays, so that the cards below don't jump. */}
      {(!isCountingDown || absoluteFillObjectWhenRemoveTimerActive) && (
        <View style={select(rows)}>{!isCountingDown && getStanding()}</View>
      )}
      {!isUnsuitableForClient && (
        <RemoveButtons
          timeout={SECONDS_TO_THINK_AGAIN}
          disabled={loading}
          onActivate={() => setIsCountingDown(true)}
          onCancel={() => setIsCountingDown(false)}
          onRemove={() => {
            setIsCountingDown(false);
            controls.addTeacherToUnsuitableForClient({ teacherId, orderId });
          }}
          absoluteFillObjectWhenRemoveTimerActive={absoluteFillObjectWhenRemoveTimerActive}
        />
      )}
    </>
  );
};

const rows: StyleSets<ViewStyle> = {
  common: { height: 40, margin: 15, alignItems: 'center' },
  // Beside the button that removes.
  mobile: { alignItems: 'stretch', marginLeft: 70 },
};

const styles = StyleSheet.create({
  button: { height: 40 },
  answer: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: uiProperties.roundness.formItem,
    backgroundColor: Palette.White(),
  },
});
