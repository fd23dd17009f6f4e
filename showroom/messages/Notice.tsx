/*
 * Shows the plain notice and its four coloured kinds. The plain one is given a Text element as its
 * content, while the others are given a bare string.
 */
import { Notice, NoticeDanger, NoticeInfo, NoticeSuccess, NoticeWarning, Text } from '../../src/ui';
import type { States } from '../exhibit';

export const states: States = {
  Notice: (
    <Notice>
      <Text>Любое содержимое на спокойном фоне</Text>
    </Notice>
  ),
  NoticeInfo: <NoticeInfo>Ученик увидит ваш отклик в течение часа</NoticeInfo>,
  NoticeSuccess: <NoticeSuccess>Анкета опубликована</NoticeSuccess>,
  NoticeWarning: <NoticeWarning>Срок оплаты заканчивается завтра</NoticeWarning>,
  NoticeDanger: <NoticeDanger>Не удалось сохранить анкету</NoticeDanger>,
};
