import { mdiChevronDown, mdiChevronUp } from '@mdi/js';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from '../../../app/store';
import { Animations, Palette, uiProperties } from '../../../app/theme';
import { selectAvailableTeacherSwitch } from '../../../features/teacherOrders/availableTeacherSwitch';
import { AnimatedView, Card, LightButtonWithIcon, Switch, Text } from '../../../ui';

/** Lets clients who choose the teacher have his phone number at once. Not every teacher is offered it. */
export const AvailableTeacherSwitch = () => {
  const { offered, availableTeacher, loading, availableTeacherSwitchControls } =
    useSelector(selectAvailableTeacherSwitch);
  const [isDescribed, setIsDescribed] = useState(false);
  useEffect(() => {
    availableTeacherSwitchControls.askWhetherOffered();
  }, [availableTeacherSwitchControls]);

  if (!offered) return null;
  return (
    <AnimatedView style={[styles.block, { animationName: Animations.fadeIn, animationDuration: 300 }]}>
      <Card>
        <Switch
          position="right"
          value={availableTeacher}
          disabled={loading}
          label={loading ? 'Загрузка...' : `Автоназначение ${availableTeacher ? 'включено' : 'выключено'}`}
          labelStyle={styles.label}
          onPress={availableTeacherSwitchControls.switchTeacherAvailability}
        />
        {isDescribed && (
          <>
            <Text appearance="paragraph">Вы получите больше заявок, когда функция включена.</Text>
            <Text appearance="paragraph">
              Ученик получит ваш номер телефона моментально, если выберет вас в каталоге.
            </Text>
          </>
        )}
        <LightButtonWithIcon
          icon={isDescribed ? mdiChevronUp : mdiChevronDown}
          iconColor={Palette.SecondaryTextColor()}
          text={isDescribed ? 'Свернуть' : 'Подробно о функции'}
          textStyle={{ color: Palette.SecondaryTextColor() }}
          onPress={() => setIsDescribed(!isDescribed)}
          wrapperStyle={styles.more}
        />
      </Card>
    </AnimatedView>
  );
};

const styles = StyleSheet.create({
  block: { marginBottom: 25 },
  label: uiProperties.fontStyle.medium,
  more: { minHeight: 35, paddingVertical: 0 },
});
