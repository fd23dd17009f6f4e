import { expect, it } from 'vitest';
import { toTextHtml } from './textHtml';

it.each([
  [
    'what the editor reports',
    '<html><p>Раз &lt;b&gt; &amp; два</p><ul><li>три</li></ul></html>',
    '<p>Раз &lt;b&gt; &amp; два</p><ul><li>три</li></ul>',
  ],
  ['blank lines', '<p>Раз</p><p><br></p><br><p>Два</p>', '<p>Раз</p><p><br></p><br><p>Два</p>'],
  ['headings and bold of older texts', '<H2>Обо мне</H2><P><B>Да</B></P>', '<h2>Обо мне</h2><p><b>Да</b></p>'],
  [
    'only text of foreign pages',
    '<p onclick="steal()" style="color:red">Раз<script>steal()</script><img src="x" onerror="steal()"> <a href="x">два</a></p>',
    '<p>Раз два</p>',
  ],
])('keeps %s', (_what, html, text) => {
  expect(toTextHtml(html)).toBe(text);
});
