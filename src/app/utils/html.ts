const TAGS = `a abbr address area article aside audio b base bdi bdo blockquote body br button canvas caption cite code
  col colgroup data datalist dd del details dfn dialog div dl dt em embed fieldset figcaption figure footer form h1 h2
  h3 h4 h5 h6 head header hr html i iframe img input ins kbd label legend li link main map mark meta meter nav noscript
  object ol optgroup option output p param picture pre progress q rp rt ruby s samp script section select small source
  span strong style sub summary sup table tbody td template textarea tfoot th thead time title tr track u ul var video
  wbr`.split(/\s+/);

const EMPTY_ELEMENT = /<([a-zA-Z0-9]+)>\s*<\/\1>/g;

/** Bare tags only, without line breaks and without elements that hold nothing. */
export const cleanHtml = (html: string) => {
  let cleaned = html.replace(/<([a-z0-9]+)[^>]*>/gi, '<$1>').replaceAll('<br>', '');
  let before: string;
  do {
    before = cleaned;
    cleaned = cleaned.replace(EMPTY_ELEMENT, '');
  } while (cleaned !== before);
  return cleaned;
};

const tagsBetween = (opening: string, closing: string) =>
  new RegExp(`${opening}(/?(?:${TAGS.join('|')}))${closing}`, 'gi');
const SQUARE_TAGS = tagsBetween('\\[', '\\]');
const ANGLE_TAGS = tagsBetween('<', '>');

type Brackets = { htmlString: string; replaceWith: 'angle' | 'square' };

/**
 * The server keeps a teacher's text with its tags in square brackets. The "angle" form is somebody else's HTML: draw it
 * through an allow-list of text elements, never as raw page HTML.
 */
export const replaceBracketsInHTMLString = ({ htmlString, replaceWith }: Brackets) => {
  if (replaceWith === 'angle') return htmlString.replace(SQUARE_TAGS, '<$1>');
  if (replaceWith === 'square') return htmlString.replace(ANGLE_TAGS, '[$1]');
  return htmlString;
};
