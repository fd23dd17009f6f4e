import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { openStage, type Stage } from '../tools/sweep/stage';
import { createSweeper } from '../tools/sweep/sweeper';

/** A list of deeds, and a form for one more. Its address names what is wrong with it. */
const page = `<!doctype html>
<html lang="ru">
  <meta charset="utf-8"><title>Дела</title>
  <style>
    main { height: 100vh; overflow: auto }
    li, aside { height: 250px }
  </style>
  <main></main>
  <script type="module">
    const DEEDS = '/api/teacher/timeFrames';
    let hasFailed = false;
    const main = document.querySelector('main');
    const is = (fault) => location.pathname === '/' + fault;

    const ask = async (url, body) => {
      const [, token] = document.cookie.split('x-auth-token=');
      const headers = { 'x-auth-token': token, 'content-type': 'application/json' };
      const reply = await fetch(DEEDS + url, { headers, method: body ? 'POST' : 'GET', body: JSON.stringify(body) });
      const result = await reply.json();
      if (!reply.ok || result.success === false) throw new Error(url);
      return result;
    };
    const load = async () => {
      const deeds = await ask('?dateFrom=2000-01-01&dateTo=2100-01-01');
      return deeds.map(({ description }) => description).reverse();
    };

    const showList = async () => {
      const { pathname } = location;
      main.innerHTML = '<h1>Дела</h1><i role="progressbar" aria-label="Загрузка"></i>';
      if (is('no/such/page')) {
        main.innerHTML = '<h1>Такой страницы нет</h1>';
        return;
      }
      const deeds = await load().catch(() => undefined);
      if (location.pathname !== pathname && pathname !== '/late') return;
      if (!deeds && pathname === '/endless') return;
      if (deeds) showForm(deeds);
      else {
        main.innerHTML = '<h1>Дела</h1><p>Не удалось загрузить.</p><button>Повторить</button>';
        main.querySelector('button').onclick = showList;
      }
    };

    const showForm = (deeds) => {
      const rows = deeds.map((deed) => '<li>' + deed + '</li>').join('');
      main.innerHTML = '<h1>Дела</h1><label>Дело <input></label><button>Добавить</button><p></p><ul>' + rows + '</ul>';
      // The list lies lower from now on.
      if (hasFailed) main.querySelector('h1').insertAdjacentHTML('afterend', '<aside>Связь прерывалась</aside>');
      const [field, button, message] = ['input', 'button', 'p'].map((name) => main.querySelector(name));
      button.onclick = async () => {
        const description = field.value;
        if (!description) return;
        button.disabled = !is('twice');
        try {
          const isDone = !is('blind') && (await load()).includes(description);
          if (!isDone) await ask('/oneTimeThing', { description, date: '2030-01-01', timeFrom: 0, timeTo: 1 });
          await showList();
        } catch {
          hasFailed = true;
          if (!is('silent')) message.textContent = 'Не удалось добавить.';
          if (is('forgetful')) field.value = '';
          button.disabled = false;
        }
      };
    };

    addEventListener('popstate', showList);
    showList();
  </script>
</html>`;

let folder: string;
let stage: Stage;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'faulty-'));
  await writeFile(join(folder, 'index.html'), page);
  stage = await openStage(folder);
});

afterAll(async () => {
  await stage?.close();
  await rm(folder, { recursive: true });
});

it.concurrent.each([
  ['sound', []],
  ['silent', ['о неудаче не сказано ни слова']],
  ['forgetful', ['введённое пропало']],
  ['endless', ['ожидание не кончается', 'о неудаче не сказано ни слова', 'не предложено попробовать ещё раз']],
  ['late', ['поздний ответ портит /no/such/page: нет «Такой страницы нет»']],
  ['twice', ['ничего не меняется, пока нет ответа', 'второе нажатие отправляет ещё раз']],
  ['blind', ['сделано не то или дважды: events']],
])('finds what a person would notice on a page that is %s', async (fault, complaints) => {
  const steps = [{ type: 'Врач у мамы', into: 'Дело' }, { press: 'Добавить' }];
  const { findings } = await createSweeper(
    stage,
    3,
  )({ name: 'Deeds', area: 'schedule', as: 2, at: `/${fault}`, steps });
  expect([...new Set(findings.map(({ what }) => what))]).toEqual(complaints);
});
