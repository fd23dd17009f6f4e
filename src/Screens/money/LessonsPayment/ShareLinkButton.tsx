import { Platform } from 'react-native';
import type { Lesson } from '../../../api';
import { getLessonPaymentUrl, getLessonTime } from '../../../app/utils';
import { getNumEnding } from '../../../orderParams';
import { shareLink } from '../../../platform/shareLink';
import { showToast } from '../../../services';
import { Button, Text } from '../../../ui';
import { useButtonTitleSwap } from './useButtonTitleSwap';

const titles =
  Platform.OS === 'web'
    ? { title: 'Скопировать ссылку', successTitle: 'Скопировано' }
    : { title: 'Отправить ссылку клиенту', successTitle: 'Отправить ссылку клиенту' };

/** What the pupil reads above the link. */
const getMessage = (lessons: Lesson[]) => {
  const [lesson] = lessons;
  if (!lesson || lessons.length > 1)
    return `Оплата ${lessons.length} ${getNumEnding(lessons.length, ['занятия', 'занятий', 'занятий'])}:`;
  const { dateWithMount, year, timeFrom, timeTo } = getLessonTime(lesson);
  return `Оплата занятия ${dateWithMount} ${year}, ${timeFrom}-${timeTo}:`;
};

/** Copies the payment link on the page, and hands it to another app on phones. */
export const ShareLinkButton = ({ lessons }: { lessons: Lesson[] }) => {
  const url = getLessonPaymentUrl(lessons.map(({ id }) => id));
  const send = async () => {
    try {
      await shareLink({
        url: Promise.resolve(url),
        title: 'Отправить ссылку на оплату',
        message: getMessage(lessons),
      });
    } catch (error) {
      showToast({ type: 'danger', title: 'Не удалось скопировать ссылку', message: url });
      throw error;
    }
  };
  const { title, handlePress } = useButtonTitleSwap({ ...titles, callback: send });
  return (
    <Button disabled={!lessons.length} onPress={handlePress}>
      <Text>{title}</Text>
    </Button>
  );
};
