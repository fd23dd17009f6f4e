/*
 * Draws an invitation as a card that asks whether the client studies with the teacher. "Да" passes
 * the invitation on at once, whereas "Нет" opens a dialog, and the refusal is passed on from
 * there. The card keeps just one piece of state, whether that dialog is open. Sending the answer
 * and removing the invitation are left to the parent, which reports progress through `disabled`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ClientInvite } from '../../../api';
import { mediaQueries, Palette, uiProperties } from '../../../app/theme';
import { Button, Card, ignoreSecondPress, Modal, ModalBody, Text, useMediaQuery } from '../../../ui';
import { Avatar } from '../../../widgets';
import { CardAppearanceAnimation } from '../../../widgets/CardAppearanceAnimation';

type InviteProps = {
  invite: ClientInvite;
  onPressAccept: (invite: ClientInvite) => void;
  onPressDecline: (invite: ClientInvite) => void;
  /** The answer is on its way. */
  disabled: boolean;
};

/**
 * The dialog takes all props of the card, so its button shows the same progress and calls the same
 * handler for a refusal.
 */
type DeclineProps = InviteProps & { visible: boolean; onClose: () => void };

/** Stays open until the invitation has gone, and its card with it. */
const Decline = ({ invite, onPressDecline, disabled, visible, onClose }: DeclineProps) => {
  // The wide style stands after the common one, so on desktop the width of 500 replaces 95%.
  const { desktop } = useMediaQuery(mediaQueries);
  return (
    <Modal visible={visible} onRequestClose={onClose}>
      <ModalBody headingTitle="Внимание" style={[styles.dialog, desktop && styles.wideDialog]}>
        <Text lineHeight={24}>
          {`Это действие необратимо. Вы действительно не занимаетесь с ${invite.teacherName}?`}
        </Text>
        <View style={styles.choice}>
          <Button appearance="light" onPress={onClose} style={styles.half}>
            Отмена
          </Button>
          <Button loading={disabled} onPress={() => onPressDecline(invite)} style={styles.half}>
            Не занимаюсь
          </Button>
        </View>
      </ModalBody>
    </Modal>
  );
};

/** A teacher asks whether the client studies with him. */
export const Invite = (props: InviteProps) => {
  // The effect below returns ignoreSecondPress as its cleanup, so it runs when the card is
  // removed. Calling it in the body of the effect would run it when the card appears, which is too
  // early to protect the next invitation.
  const { invite, onPressAccept, disabled } = props;
  // Nothing here closes the dialog after a refusal is confirmed: it goes when the parent removes
  // the invitation. If the invitation stays, so does the dialog, until the client cancels or
  // closes it.
  const [isDeclining, setIsDeclining] = useState(false);
  // Once it is answered, the next invitation moves under the finger.
  useEffect(() => ignoreSecondPress, []);
  // One flag serves both answers, disabling "Нет" and showing "Да" as loading, so the two change
  // together while an answer is on its way.
  return (
    <CardAppearanceAnimation style={styles.item}>
      <Card style={styles.card}>
        <Avatar imageSrc={invite.teacherPhotoPathSquare} size={50} />
        <View style={styles.question}>
          <Text fontSize={17} lineHeight={24}>
            {`Вы занимаетесь с ${invite.teacherName}?`}
          </Text>
          <View style={styles.answers}>
            <Button
              appearance="light"
              disabled={disabled}
              onPress={() => setIsDeclining(true)}
              style={[styles.answer, styles.no]}
            >
              Нет
            </Button>
            <Button loading={disabled} onPress={() => onPressAccept(invite)} style={styles.answer}>
              Да
            </Button>
          </View>
        </View>
      </Card>
      <Decline {...props} visible={isDeclining} onClose={() => setIsDeclining(false)} />
    </CardAppearanceAnimation>
  );
};

/**
 * The answers are only 60 wide, so their side padding is set to zero to leave room for the text.
 * In the dialog both buttons have flex 1 and share the row equally.
 */
const styles = StyleSheet.create({
  item: { marginBottom: 15 },
  card: { flexDirection: 'row', gap: 15 },
  question: { flex: 1, gap: 15 },
  answers: { flexDirection: 'row', gap: 15 },
  answer: { height: 30, paddingHorizontal: 0, width: 60 },
  no: { backgroundColor: Palette.White() },
  dialog: { borderRadius: uiProperties.roundness.modal, margin: 'auto', width: '95%' },
  wideDialog: { width: 500 },
  choice: { flexDirection: 'row', gap: 15, marginTop: 30 },
  half: { flex: 1 },
});
