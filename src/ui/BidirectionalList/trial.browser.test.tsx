/*
 * Takes one list through opening, scrolling, added rows and header changes, and prints what is in
 * sight after each step. The steps build on each other, as all of them redraw the same mounted
 * list. Snapshots taken right after a redraw can be compared with later ones to see whether rows
 * jump.
 */
import { Text, View } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { BidirectionalList } from './BidirectionalList';

const rows = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => ({ id: from + i }));
const wait = (ms: number) => new Promise((r) => setTimeout(r, ms));

test('trial', async () => {
  const log: string[] = [];
  const draw = (data: { id: number }[], index: number | null, header: number) => (
    <View style={{ height: 400, width: 300 }}>
      <BidirectionalList
        data={data}
        itemHeight={50}
        initialScrollIndex={index}
        keyExtractor={(row) => String(row.id)}
        renderItem={({ item }) => (
          <View style={{ height: 50 }}>
            <Text>row {item.id}</Text>
          </View>
        )}
        ListHeaderComponent={<View style={{ height: header }} />}
        onStartReached={() => log.push('start')}
        onEndReached={() => log.push('end')}
      />
    </View>
  );
  const seen = (label: string) => {
    // Wrappers around a single row have the same text, so only the innermost elements count.
    const all = [...document.querySelectorAll('div')].filter(
      (d) => /^row \d+$/.test(d.textContent ?? '') && d.children.length === 0,
    );
    const v = all
      .map((d) => [d.textContent, Math.round(d.getBoundingClientRect().top)] as const)
      .filter(([, t]) => t >= 0 && t < 400)
      .sort((a, b) => a[1] - b[1]);
    // Prints the first three rows that start within the list, the number of rows drawn, and all
    // edge reports since the test began.
    console.log(label, JSON.stringify(v.slice(0, 3)), 'mounted', all.length, log.join());
  };
  const screen = await render(draw([], null, 80));
  await wait(100);
  seen('empty');
  await screen.rerender(draw(rows(100, 130), 12, 0));
  // The waits add up: the snapshots come after about 0, 20, 70, 170, 370 and 770 ms, while the
  // label names just the last wait.
  for (const t of [0, 20, 50, 100, 200, 400]) {
    await wait(t);
    seen(`opened ${t}`);
  }
  const scroller = [...document.querySelectorAll('div')].find(
    (d) => getComputedStyle(d).overflowY === 'auto' || getComputedStyle(d).overflowY === 'scroll',
  );
  // From row 112 at 12 * 50 = 600 this leads to 270, where 106 is the first whole row, at 30.
  scroller?.scrollBy(0, -330);
  await wait(100);
  seen('scrolled');
  await screen.rerender(draw(rows(90, 130), 12, 0));
  seen('prepended sync');
  await wait(20);
  seen('prepended 20');
  await wait(300);
  seen('prepended 300');
  await screen.rerender(draw(rows(90, 130), 12, 60));
  seen('header sync');
  await wait(300);
  seen('header 300');
  // Ten rows come in above as the header of 60 goes, a shift of 500 - 60 = 440 in one update.
  await screen.rerender(draw(rows(80, 130), 12, 0));
  seen('header gone and prepended');
  await wait(300);
  seen('300');
  // Far beyond the content of 50 * 50 = 2500, so the browser stops at 2500 - 400 = 2100.
  scroller?.scrollTo(0, 10000);
  await wait(300);
  seen('end');
  expect(1).toBe(1);
});
