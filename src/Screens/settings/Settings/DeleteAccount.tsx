/*
 * Lets the teacher ask for the deletion of his account, if the store permits it, and otherwise
 * shows the store's comment on why not. The form keeps the chosen code and the typed reason
 * locally and derives from them the one text that is sent. Sending and its progress belong to the
 * store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DeleteProfileCode } from '../../../api';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { selectAccountDeletion } from '../../../features/settings/settings';
import { Button, Input, NoticeSuccess, NoticeWarning, useMediaQuery } from '../../../ui';
import { RadioGroup } from '../RadioGroup';

/**
 * Each text serves twice: as the label of the answer and as the reason sent with its code. The
 * last one is a label only, since the user's own words replace it.
 */
const reasons = [
  {
    value: DeleteProfileCode.NO_TUTORING_NO_PARTNERSHIP,
    text: 'Я больше не занимаюсь репетиторством и не нуждаюсь в сотрудничестве с вами',
  },
  {
    value: DeleteProfileCode.NO_TUTORING_REMOVE_DATA,
    text: 'Я больше не занимаюсь репетиторством и не хочу, чтобы мои данные были доступны в интернете',
  },
  {
    value: DeleteProfileCode.CONTINUE_PARTNERSHIP_REMOVE_DATA,
    text: 'Я хочу продолжить с вами сотрудничество, но не хочу, чтобы мои данные были доступны в интернете',
  },
  { value: DeleteProfileCode.OTHER, text: 'Другая причина' },
];

const Form = () => {
  const { deleteAccountRequest, controls } = useSelector(selectAccountDeletion);
  const { desktop } = useMediaQuery(mediaQueries);
  const [code, setCode] = useState<DeleteProfileCode>();
  const [ownReason, setOwnReason] = useState('');
  const isOther = code === DeleteProfileCode.OTHER;
  // Undefined until an answer is chosen, as `find` then matches nothing, and an empty string when
  // "Другая причина" is chosen but not explained. Both keep the button disabled.
  const reason = isOther ? ownReason : reasons.find(({ value }) => value === code)?.text;

  const send = () => {
    // Compared with undefined rather than tested for truth, so that a code equal to 0 would count
    // as chosen.
    if (code !== undefined && reason) controls.deleteAccount({ code, reason });
  };
  // Trimming only decides whether the button works: two spaces leave it disabled, while 'Уезжаю '
  // is sent with its space, as typed.
  return (
    <View style={styles.form}>
      <RadioGroup question="Укажите причину удаления анкеты:" options={reasons} chosen={code} onChoose={setCode} />
      {isOther && (
        <Input
          aria-label="Причина удаления"
          placeholder="Причина удаления"
          autoFocus
          autoCapitalize="sentences"
          multiline
          autoGrow
          value={ownReason}
          onChangeText={setOwnReason}
          inputStyle={styles.reason}
        />
      )}
      <Button
        loading={deleteAccountRequest}
        disabled={!reason?.trim()}
        onPress={send}
        style={desktop ? styles.narrow : undefined}
      >
        Удалить
      </Button>
    </View>
  );
};

/** The way to ask for the account's deletion, or why there is none. */
export const DeleteAccount = () => {
  // Permission goes before any comment. Without it, level 0 gives a success notice and level 1 a
  // warning; a comment of another level is not shown.
  const { permission, comments, warningLevel } = useSelector(selectAccountDeletion);
  if (permission) return <Form />;
  if (!comments) return null;
  if (warningLevel === 0) return <NoticeSuccess>{comments}</NoticeSuccess>;
  return warningLevel === 1 ? <NoticeWarning>{comments}</NoticeWarning> : null;
};

const styles = StyleSheet.create({
  form: { gap: 20 },
  reason: { height: 120 },
  narrow: { width: 300 },
});
