import { mdiInformation } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { selectReview } from '../../../features/clientLessons/clientReview';
import { Icon, Input, Notice, Text } from '../../../ui';
import { Heading } from './texts';

export const ReviewSelector = () => {
  const { review, reviewInvalidMessage, controls } = useSelector(selectReview);
  return (
    <>
      <Heading>Ваш отзыв</Heading>
      <Notice type="info" containerStyle={styles.notice}>
        <Icon path={mdiInformation} size={22} style={styles.icon} />
        <View style={styles.hint}>
          <Text fontStyle="medium" fontSize={17}>
            Как написать полезный отзыв?
          </Text>
          <Text fontSize={15} lineHeight={22}>
            Укажите возраст ученика и цель занятий. Напишите, наблюдается ли прогресс, насколько нравится заниматься,
            что могло бы быть лучше, что понравилось особенно. Рекомендуете ли вы этого репетитора другим?
          </Text>
        </View>
      </Notice>
      <Input
        aria-label="Ваш отзыв"
        placeholder="Напишите ваш отзыв"
        autoCapitalize="sentences"
        multiline
        autoGrow
        inputStyle={styles.text}
        value={review}
        onChangeText={controls.setReview}
        invalidMessage={reviewInvalidMessage}
      />
      <Text appearance="secondary" fontSize={14} lineHeight={20} textAlign="center" style={styles.consent}>
        Отправляя отзыв, вы даете согласие на его публикацию в анкете репетитора.
      </Text>
    </>
  );
};

const styles = StyleSheet.create({
  notice: { marginBottom: 20 },
  icon: { marginRight: 10 },
  hint: { flex: 1, gap: 8 },
  text: { height: 120 },
  consent: { marginTop: 20 },
});
