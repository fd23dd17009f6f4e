/*
 * Feeds markup to the rich text component: emphasis, lists, a link with its own press handler, and
 * markup that holds a script, an image and an inline handler around plain text.
 */
import { RichText } from '../../src/ui';
import type { States } from '../exhibit';
import { nothing } from '../exhibit';

export const states: States = {
  emphasis: <RichText html="<h3>О себе</h3><p>Учу <b>просто</b>, <i>весело</i> и <u>всех</u>.</p>" />,
  lists: <RichText html="<ol><li>алгебра</li><li>геометрия</li></ol><ul><li>ЕГЭ</li><li>олимпиады</li></ul>" />,
  'with links': <RichText html='Подробнее на <a href="/help">странице помощи</a>' onPressLink={nothing} />,
  'what is no text': <RichText html={'<script>alert(1)</script><img src="x"><p onclick="alert(1)">Только текст</p>'} />,
};
