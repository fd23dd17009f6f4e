/*
 * Measures badges, tags and notices in a real browser, as their widths come from flex layout. One
 * group checks that a badge hugs its content in a row and in a column alike, the other that a long
 * word wraps inside a narrow parent.
 */
import { mdiStar } from '@mdi/js';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { NoticeInfo } from '../Notice';
import { Badge } from './Badge';
import { BadgeWithIcon } from './BadgeWithIcon';
import { Tag } from './Tag';

const longWord = 'konstantin.konstantinopolsky-preobrazhensky@example.com';

test.each<[string, ReactNode]>([
  ['Badge', <Badge key="" text="НОВАЯ" color="green" />],
  ['BadgeWithIcon', <BadgeWithIcon key="" text="НОВАЯ" icon={mdiStar} />],
])('%s is as wide as its content, and stands in a row as the row has it', async (_name, badge) => {
  await render(
    <>
      <View testID="row" style={{ flexDirection: 'row', alignItems: 'center', height: 100 }}>
        {badge}
      </View>
      <View testID="column">{badge}</View>
    </>,
  );
  // The parent of the text is the coloured pill. Without one the empty rectangle has its middle at
  // 0, which fails the check against 50.
  const boxIn = (parent: string) =>
    page.getByTestId(parent).getByText('НОВАЯ').element().parentElement?.getBoundingClientRect() ?? new DOMRect();
  const { top, height, width } = boxIn('row');
  // The row is 100 high and centres its children, so the middle of the badge belongs at 50, give
  // or take half a pixel.
  expect(top + height / 2).toBeCloseTo(50, 0);
  expect(boxIn('column').width).toBe(width);
});

test.each<['row' | 'column', string, ReactNode]>([
  ['row', 'Badge', <Badge key="" text={longWord} color="green" />],
  ['row', 'Tag', <Tag key="">{longWord}</Tag>],
  ['column', 'Tag', <Tag key="">{longWord}</Tag>],
  ['column', 'NoticeInfo', <NoticeInfo key="">{longWord}</NoticeInfo>],
])('in a %s a %s breaks a word that is wider than the screen', async (flexDirection, _name, block) => {
  await render(<View style={{ width: 200, flexDirection }}>{block}</View>);
  expect(page.getByText(longWord).element().getBoundingClientRect().right).toBeLessThanOrEqual(200);
});
