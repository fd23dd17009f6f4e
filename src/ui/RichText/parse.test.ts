import { expect, it } from 'vitest';
import { parseRichText, type RichNode } from './parse';

/** Writes the nodes in a short form: p(Учу b(всех)). */
const write = (nodes: RichNode[]): string =>
  nodes
    .map((node) => (typeof node === 'string' ? node : `${node.name}${node.href ?? ''}(${write(node.children)})`))
    .join('');

it.each([
  ['nested emphasis', '<p>Учу <B>всех, <i>и вас</i></B></p>', 'p(Учу b(всех, i(и вас)))'],
  ['spaces of the source', '\n<p>\n  Учу  <b> всех</b>\n</p> ', 'p(Учу b(всех) )'],
  ['a line break in capitals', 'раз <BR> два', 'раз \nдва'],
  ['characters by name and number', 'А&nbsp;&laquo;Б&raquo; &#8470;1 &#x2014; &lt;b&gt;', 'А\u00a0«Б» №1 — <b>'],
  ['what is no character', '&unknown; &#0; &#99999999; AT&T', '&unknown; &#0; &#99999999; AT&T'],
  ['paragraphs and items left open', '<p>раз<p>два<ul><li>три<li>четыре</ul>', 'p(раз)p(два)ul(li(три)li(четыре))'],
  ['a list within an item', '<ul><li>а<ol><li>б</li></ol></li><li>в</li></ul>', 'ul(li(аol(li(б)))li(в))'],
  ['wrongly nested ends', '<b>раз <i>два</b> три</i></p>', 'b(раз i(два)) три'],
  [
    'more levels than can be drawn',
    `${'<b>'.repeat(1000)}да${'</b>'.repeat(1000)} и нет`,
    `${'b('.repeat(30)}да${')'.repeat(30)} и нет`,
  ],
  ['less-than signs', 'при x < 5 и y > 3', 'при x < 5 и y > 3'],
  ['elements that draw no text', '<table onclick="a()"><td>да</td></table><img src=x onerror="b()">', 'да'],
  [
    'links',
    `<a class=x href="/a?b=1&amp;c=2">раз</a> <A HREF='/b'>два <b>три</b></A> <a href=/c>4</a> <a name="d">пять</a>`,
    'a/a?b=1&c=2(раз) a/b(два b(три)) a/c(4) пять',
  ],
  [
    'scripts, styles, comments',
    '<script>a("</p>")</script><style>p{}</style><!-- нет --><svg><text>x</text></svg>да',
    'да',
  ],
])('reads %s', (_what, html, expected) => expect(write(parseRichText(html))).toBe(expected));
