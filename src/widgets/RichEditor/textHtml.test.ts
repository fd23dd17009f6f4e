import { expect, it } from 'vitest';
import { toTextHtml } from './textHtml';

it.each([
  [
    'what the editor reports',
    '<html><p>Раз &lt;b&gt; &amp; два</p><ul><li>три</li></ul></html>',
    '<p>Раз &lt;b&gt; &amp; два</p><ul><li>три</li></ul>',
  ],
  ['blank lines', '<p>Раз</p><p><br></p><br><p>Два</p>', '<p>Раз</p><br><br><p>Два</p>'],
  ['the lines of a paragraph', '<p>Раз <b>два<br>три</b><br></p>', '<p>Раз <b>два</b></p><p><b>три</b></p>'],
  ['the lines of a heading and of plain text', '<h2>Раз<br>два</h2>три<br>', '<h2>Раз</h2><h2>два</h2><p>три</p>'],
  ['the lines of an entry of a list', '<ul><li>Раз<br>два</li></ul>', '<ul><li><p>Раз</p><p>два</p></li></ul>'],
  ['words that are no paragraph', 'Раз <i>два</i>', 'Раз <i>два</i>'],
  ['headings and bold of older texts', '<H2>Обо мне</H2><P><B>Да</B></P>', '<h2>Обо мне</h2><p><b>Да</b></p>'],
  [
    'only text of foreign pages',
    '<p onclick="steal()" style="color:red">Раз<script>steal()</script><img src="x" onerror="steal()"> <a href="x">два</a></p>',
    '<p>Раз два</p>',
  ],
])('keeps %s', (_what, html, text) => {
  expect(toTextHtml(html)).toBe(text);
});
