import { memo, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { OrderRelatedTeacher } from '../../../api';
import { useIsFocused } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { Palette, uiProperties } from '../../../app/theme';
import { Text, Touchable, useNearView } from '../../../ui';
import { Avatar } from '../../../widgets';
import { getAgeText, getExperienceText, TeacherFeatures } from '../../../widgets/TeacherCardShort';
import { ClientOrderTeachersTeacherActions } from './ClientOrderTeachersTeacherActions';
import { getPriceText } from './getPriceText';

type OrderTeacherCardProps = {
  teacher: OrderRelatedTeacher;
  /** Before the teacher's id in the id by which his video is called. */
  videoIdPrefix: string;
  onPress: (teacher: OrderRelatedTeacher) => void;
};

const Price = ({ teacher }: { teacher: OrderRelatedTeacher }) => {
  const order = useSelector(({ clientOrder: { state } }) => ({
    subjectId: state.order?.subject?.id,
    lessonPlace: state.order?.lessonPlace,
  }));
  return (
    <Text>
      {'от '}
      <Text fontSize={22} fontStyle="bold">
        {getPriceText({ teacher, ...order })}
      </Text>
      {` за ${teacher.lessonDuration} мин`}
    </Text>
  );
};

/** A response counts as seen when its card comes into sight, not while another tab or screen covers it. */
const useMarkAsViewed = ({ orderData }: OrderRelatedTeacher) => {
  const card = useRef<View>(null);
  const isInView = useNearView(card, 0);
  const isSeen = useIsFocused() && isInView;
  const controls = useSelector(({ clientOrder }) => clientOrder.orderTeachersControls);
  const newRequestId = orderData.requestViewedDate ? null : orderData.teacherRequestId;
  useEffect(() => {
    if (isSeen && newRequestId) controls.markTeacherRequestsAsViewed([newRequestId]);
  }, [isSeen, newRequestId, controls]);
  return card;
};

/** A teacher who has responded to the order, or was invited. Drawn again only when his record has changed. */
export const OrderTeacherCard = memo(
  ({ teacher, videoIdPrefix, onPress }: OrderTeacherCardProps) => {
    const { id, firstName, patrName, lastName, statusName, age, experience, orderData } = teacher;
    const loading = useSelector(({ clientOrder }) => clientOrder.state.loadingOrderTeachersAction);
    const card = useMarkAsViewed(teacher);
    const open = () => onPress(teacher);
    return (
      <View ref={card} style={styles.frame}>
        {/* For the pointer; keyboard and screen reader have the name. */}
        <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.panel}>
          <Avatar
            size={190}
            avatarVideoId={`${videoIdPrefix}${id}`}
            imageSrc={teacher.photoPathSquareLarge}
            videoSrc={teacher.presentationVimeoLink || undefined}
          />
          <Touchable onPress={open} style={styles.name}>
            <Text numberOfLines={1} fontStyle="medium" fontSize={20}>
              {[firstName, patrName, lastName].filter((part) => part?.trim()).join(' ')}
            </Text>
          </Touchable>
          <View style={styles.lines}>
            {!!statusName && (
              <Text appearance="secondary" textAlign="center">
                {`${statusName}, `}
              </Text>
            )}
            <Text appearance="secondary" textAlign="center">
              {`${getAgeText(age)}, ${getExperienceText(experience)}`}
            </Text>
          </View>
          <TeacherFeatures centred teacher={teacher} />
          <Price teacher={teacher} />
        </Pressable>
        <ClientOrderTeachersTeacherActions
          loading={loading}
          teacherId={id}
          cellPhone={teacher.cellPhone}
          isAppointable={orderData.isAppointable}
          isUnsuitableForClient={orderData.isUnsuitableForClient}
          isUnsuitableForTeacher={orderData.isUnsuitableForTeacher}
        />
      </View>
    );
  },
  (before, after) => before.teacher === after.teacher,
);

const FRAME = 4;

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    overflow: 'hidden',
    padding: FRAME,
    paddingBottom: 0,
    borderRadius: uiProperties.roundness.card,
    backgroundColor: Palette.Gray240(),
  },
  panel: {
    flexGrow: 1,
    alignItems: 'center',
    gap: 12,
    padding: 15,
    borderRadius: uiProperties.roundness.card - FRAME,
    backgroundColor: Palette.White(),
  },
  name: { maxWidth: '100%' },
  lines: { alignItems: 'center', gap: 3 },
});
