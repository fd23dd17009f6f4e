import { launch } from './browser';
import * as figures from './figures';
import { buildPage, buildWithMetro, serve } from './pages';
import { printTable } from './table';

const median = (values: number[]) => values.toSorted((one, other) => one - other)[values.length >> 1] ?? Number.NaN;

/** Measures both in turn, so that whatever else the machine does disturbs them alike. */
const compare = async (runs: number, measure: () => Promise<number>, measureReference: () => Promise<number>) => {
  const own: number[] = [];
  const reference: number[] = [];
  for (let run = 0; run < runs; run++) {
    own.push(await measure());
    reference.push(await measureReference());
  }
  return [median(own), median(reference)] as const;
};

export const bench = async () => {
  const page = await serve(await buildPage('page', '.'));
  const emptyPage = await serve(await buildPage('emptyPage'));
  const storePage = await serve(await buildPage('storePage'));
  const metroPage = await serve(await buildWithMetro('metro'));
  const browser = await launch();

  const [time, emptyTime] = await compare(
    15,
    () => figures.timeToField(browser, page.address),
    () => figures.timeToField(browser, emptyPage.address),
  );
  const [typing, emptyTyping] = await compare(
    3,
    () => figures.longestWhileTyping(browser, page.address),
    () => figures.longestWhileTyping(browser, emptyPage.address),
  );
  const [scrolling, plainScrolling] = await compare(
    3,
    () => figures.longestInOrders(browser, page.address),
    () => figures.longestInPlainList(browser, emptyPage.address),
  );
  const store = await figures.storeChange(browser, storePage.address);

  printTable([
    {
      what: 'Скрипты до формы входа, сжатые',
      unit: 'КБ',
      own: await figures.weightToField(browser, page.address),
      references: [
        ['пустая страница React', await figures.weightToField(browser, emptyPage.address)],
        ['сборка Metro', await figures.weightToField(browser, metroPage.address)],
      ],
      limit: 200,
    },
    {
      what: 'Скрипты до первых заявок, сжатые',
      unit: 'КБ',
      own: await figures.weightToOrders(browser, page.address),
      references: [['сборка Metro', await figures.weightToOrders(browser, metroPage.address)]],
      limit: 330,
    },
    {
      what: 'Время до ввода в форму входа, процессор замедлен вчетверо',
      unit: 'мс',
      own: time,
      references: [['пустая страница React', emptyTime]],
      limit: 2.5 * emptyTime,
    },
    {
      what: 'Самая долгая задача при вводе логина',
      unit: 'мс',
      own: typing,
      references: [['поле пустой страницы', emptyTyping]],
      limit: 50,
    },
    {
      what: 'Самая долгая задача при прокрутке 45 заявок',
      unit: 'мс',
      own: scrolling,
      references: [['45 строк текста', plainScrolling]],
      limit: 50,
    },
    {
      what: 'Одно изменение хранилища при 200 подписанных компонентах',
      unit: 'мс',
      own: store.own,
      references: [['наименьшее возможное хранилище', store.smallest]],
    },
  ]);

  await browser.close();
  await Promise.all([page, emptyPage, storePage, metroPage].map(({ close }) => close()));
};
