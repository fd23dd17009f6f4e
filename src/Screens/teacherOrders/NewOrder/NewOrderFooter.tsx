import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectFullOrderFooter } from '../../../features/teacherOrders/newOrders';
import { showAlert } from '../../../services';
import { Button, Checkbox, NoticeInfo, Text, useMediaQuery } from '../../../ui';
import { CommentInput } from './CommentInput';

const OPTIONAL_COMMENT = 'Комментарий для консультанта (не обязательно)';

const confirmDecline = (decline: () => void) =>
  showAlert?.({
    title: 'Внимание',
    message:
      'Вы действительно хотите отказаться? Заявка будет удалена из раздела «Новые заявки», и вы больше не сможете работать с ней.',
    actions: [
      { title: 'Отмена', type: 'cancel' },
      { title: 'Отказаться', onPress: decline },
    ],
  });

/** The teacher's answer to an order: he takes it, asks for it or declines. */
export const NewOrderFooter = () => {
  const { desktop } = useMediaQuery(mediaQueries);
  const {
    orderCoef,
    orderNewCoef,
    coefChanged,
    enableAutoAssign,
    additionalConditions,
    isCommentAsked,
    comment,
    commentInvalidMessage,
    submitOrderRequest,
    declining,
    controls,
  } = useSelector(selectFullOrderFooter);
  const isTakenAtOnce = enableAutoAssign && !additionalConditions && !coefChanged;
  const buttonStyle = desktop && styles.half;
  const submitButton = (
    <Button key="submit" loading={submitOrderRequest} onPress={controls.submit} style={buttonStyle}>
      <Text>{isTakenAtOnce ? 'Принять заявку' : 'Отправить запрос'}</Text>
    </Button>
  );
  const declineButton = (
    <Button
      key="decline"
      appearance="light"
      loading={declining}
      onPress={() => confirmDecline(controls.declineOrder)}
      style={buttonStyle}
    >
      <Text>Отказаться от заявки</Text>
    </Button>
  );

  return (
    <View style={!desktop && styles.narrow}>
      {enableAutoAssign && (
        <View style={{ marginBottom: desktop ? 5 : 20 }}>
          <Checkbox checked={additionalConditions} onPress={controls.toggleAdditionalConditions}>
            Соглашаюсь принять заявку с дополнительными условиями
          </Checkbox>
        </View>
      )}
      {isCommentAsked && (
        <CommentInput
          value={comment}
          placeholder={additionalConditions ? 'Укажите дополнительные условия' : OPTIONAL_COMMENT}
          onChange={controls.setComment}
          invalidMessage={commentInvalidMessage}
        />
      )}
      {coefChanged && (
        <View style={styles.proposal}>
          <NoticeInfo>{`Вы предложили понижение коэффициента с ${orderCoef} до ${orderNewCoef}`}</NoticeInfo>
        </View>
      )}
      <View style={desktop ? styles.row : styles.column}>
        {desktop ? [declineButton, submitButton] : [submitButton, declineButton]}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  narrow: { paddingBottom: 25, paddingHorizontal: 25 },
  proposal: { marginTop: 20 },
  row: { flexDirection: 'row', gap: 20, marginTop: 30 },
  half: { flex: 1 },
  column: { gap: 15, marginTop: 15 },
});
