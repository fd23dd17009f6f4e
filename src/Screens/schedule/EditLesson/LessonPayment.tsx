import { mdiCheckCircle, mdiCurrencyRub, mdiLinkVariant } from '@mdi/js';
import type { Ref } from 'react';
import { View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { LessonPaymentStatus } from '../../../enums';
import { selectEditLesson } from '../../../features/schedule/editLesson';
import { Checkbox, Icon, LightButtonWithIcon, Notice, NumberInput, Text } from '../../../ui';
import { Block } from './Block';

const LessonIsPaid = ({ price }: { price: number }) => (
  <Notice type="success">
    <Icon path={mdiCheckCircle} style={{ fontSize: 22, marginRight: 10 }} />
    <View>
      <Text>Занятие оплачено</Text>
      <Text fontStyle="medium">{`${price} ₽`}</Text>
    </View>
  </Notice>
);

/** What the lesson costs a pupil who pays for each, or that it has been paid. */
export const LessonPayment = ({ ref }: { ref: Ref<View> }) => {
  const { navigate } = useNavigation();
  const { lesson, lessonCourse, price, paymentStatus, saveLessonRequest, deleteLessonRequest, validity, controls } =
    useSelector(selectEditLesson);
  const isFree = paymentStatus === LessonPaymentStatus.Free;

  if (paymentStatus === LessonPaymentStatus.Paid) {
    return (
      <Block ref={ref}>
        <LessonIsPaid price={price} />
      </Block>
    );
  }
  if (!lessonCourse?.isPaymentPerLessonRequired) return null;

  const createLink = async () => {
    const phoneNumber = lessonCourse.studentPhone;
    if (!phoneNumber) return;
    const stored = await controls.getStoredLesson();
    // The save may have shown that it has been paid.
    if (!stored || stored.paymentStatus === LessonPaymentStatus.Paid) return;
    navigate(Screens.LessonsPayment, { phoneNumber, lessons: [stored], lessonCourseId: stored.course.id });
  };
  return (
    <Block ref={ref} title="Стоимость занятия">
      <Checkbox checked={isFree} onPress={controls.toggleFreeLesson}>
        Это занятие бесплатно
      </Checkbox>
      <View>
        <NumberInput
          aria-label="Стоимость занятия"
          placeholder="укажите стоимость"
          leftIcon={mdiCurrencyRub}
          value={price}
          onChange={controls.setPrice}
          disabled={isFree}
          invalidMessage={validity.price}
        />
      </View>
      <LightButtonWithIcon
        icon={mdiLinkVariant}
        text="Создать ссылку на оплату"
        disabled={isFree || !lesson || saveLessonRequest || deleteLessonRequest}
        onPress={createLink}
      />
    </Block>
  );
};
