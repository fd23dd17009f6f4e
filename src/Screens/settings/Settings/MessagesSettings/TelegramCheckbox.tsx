/*
 * Shows whether the teacher is subscribed in Telegram and opens the bot when he is not. A press
 * changes no setting here, so the box stays as it was until `checked` does.
 */
import { useRef } from 'react';
import { useSelector } from '../../../../app/store';
import { selectMessageSettings } from '../../../../features/settings/settings';
import { openUrlWhenKnown } from '../../../../platform/openUrl';
import { Checkbox, NoticeInfo } from '../../../../ui';

/** The messenger's bot alone changes the subscription, which is read when the user comes back from it. */
export const TelegramCheckbox = ({ checked }: { checked: boolean }) => {
  const { controls } = useSelector(selectMessageSettings);
  // A ref, because a second press must see it at once, before any render. It is cleared after the
  // opening, so a failed request for the link can be tried again.
  const isOpening = useRef(false);
  const openBot = async () => {
    if (checked || isOpening.current) return;
    isOpening.current = true;
    await openUrlWhenKnown(async () => (await controls.getTelegramBotInfo())?.link);
    isOpening.current = false;
  };
  return (
    <>
      <Checkbox checked={checked} onPress={openBot} boxStyle={{ opacity: checked ? 0.5 : 1 }}>
        Telegram
      </Checkbox>
      {checked && (
        <NoticeInfo>Вы подписаны на уведомления в Telegram. Отписаться можно в настройках Telegram-бота.</NoticeInfo>
      )}
    </>
  );
};
