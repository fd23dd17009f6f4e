import type { World } from '../world';

const page = (title: string, body: string) =>
  `<!doctype html>
<html lang="ru">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<body style="font-family: sans-serif; margin: 20px">
<h1>${title}</h1>
${body}`;

export const termsPage = page(
  'Условия использования',
  Array.from({ length: 12 }, (_, position) => `<p>${position + 1}. Это пример условий для проверки.</p>`).join('\n'),
);

const helpTopics: { [name in string]?: { title: string; text: string } } = {
  notifications: {
    title: 'Уведомления',
    text: 'О новых заявках мы сообщаем в приложении, по почте и в SMS. Что и когда присылать, выбирают в настройках.',
  },
  'video-presentation': {
    title: 'Требования к видеопрезентации',
    text: 'Снимайте при дневном свете, говорите в камеру и уложитесь в две минуты.',
  },
};

/** The help site: a topic, or the list of them. */
export const helpPage = (name = '') => {
  const topic = helpTopics[name];
  if (topic) return page(topic.title, `<p>${topic.text}</p>\n<p><a href="/sandbox/help">База знаний</a></p>`);
  const links = Object.entries(helpTopics).map(
    ([address, one]) => `<li><a href="/sandbox/help/${address}">${one?.title}</a></li>`,
  );
  return page('База знаний', `<ul>${links.join('')}</ul>`);
};

export const supportChatPage = page('Чат поддержки', '<p>Это пример чата для проверки.</p>');

const card = { alias: 'sandbox-card', mask: '220000******1234', paymentSystem: 'Mir' };

/** The page that adds a payout card on phones. It tells the app how it went. */
export const addCardPage = page(
  'Банковская карта',
  `<button id="add">Добавить карту</button>
<button id="fail">Отказать</button>
<script>
  const tell = (status) => window.ReactNativeWebView?.postMessage(JSON.stringify({ status }));
  document.getElementById('fail').onclick = () => tell(false);
  document.getElementById('add').onclick = async () => {
    const token = new URLSearchParams(location.search).get('token');
    const reply = await fetch('/api/teacher/cards', {
      method: 'POST',
      headers: { 'content-type': 'application/json', 'x-auth-token': token },
      body: ${JSON.stringify(JSON.stringify(card))},
    });
    tell(reply.ok);
  };
</script>`,
);

/** The payment provider's script that collects a payout card in the page. */
export const payoutsScript = `window.PayoutsData = class {
  constructor({ type, account_id, success_callback, error_callback }) {
    if (type !== 'payout' || !account_id) throw new Error('The form is asked for without its type or our account');
    this.succeed = success_callback;
    this.fail = error_callback;
  }
  async render(id) {
    const form = document.createElement('div');
    const button = (title, press) => {
      const element = document.createElement('button');
      element.textContent = title;
      element.onclick = press;
      form.append(element);
    };
    button('Сохранить карту', () =>
      this.succeed({ synonim: '${card.alias}', panmask: '${card.mask}', type: '${card.paymentSystem}' }));
    button('Ошибка карты', () => this.fail('sandbox'));
    document.getElementById(id).append(form);
  }
};
`;

/**
 * The payment provider's script that turns a card into a token. Cards have fates of their own: what is no card number is
 * refused by field, 4000 0000 0000 0002 by the provider, and 4000 0000 0000 0010 gets no answer.
 */
export const checkoutScript = `window.YooMoneyCheckout = (shopId, { language } = {}) => ({
  async tokenize({ number, cvc, month, year }) {
    if (!shopId || language !== 'ru') throw new Error('The script is asked without our shop or in another language');
    const params = [];
    const check = (isRight, code, message) => isRight || params.push({ code, message });
    const sum = [...number].reverse().reduce((total, digit, place) => {
      const weighted = Number(digit) * (place % 2 ? 2 : 1);
      return total + (weighted > 9 ? weighted - 9 : weighted);
    }, 0);
    check(/^[0-9]{16,19}$/.test(number) && sum % 10 === 0, 'invalid_number', 'Неверный номер карты');
    check(/^[0-9]{3,4}$/.test(cvc), 'invalid_cvc', 'Неверный код CVC');
    check(/^(0[1-9]|1[0-2])$/.test(month), 'invalid_expiry_month', 'Неверный месяц');
    check(/^[0-9]{2}$/.test(year), 'invalid_expiry_year', 'Неверный год');
    if (params.length) return { status: 'error', error: { type: 'validation_error', params } };
    if (number === '4000000000000002') return { status: 'error', error: { type: 'server_error', params: [] } };
    if (number === '4000000000000010') return new Promise(() => {});
    return { status: 'success', data: { response: { paymentToken: 'sandbox-token' } } };
  },
});
`;

/** The bank's page, which asks whether to pay. */
export const confirmationPage = (paymentId: string) => {
  const answer = (decision: string, title: string) => `<button name="decision" value="${decision}">${title}</button>`;
  return page(
    'Подтверждение платежа',
    `<form>
<input type="hidden" name="paymentId" value="${paymentId.replace(/[^\w-]/g, '')}">
${answer('pay', 'Оплатить')} ${answer('refuse', 'Отказаться')} ${answer('leave', 'Не отвечать')}
</form>`,
  );
};

export const answeredPage = page('Банк', '<p>Ответ принят. Вернитесь в приложение.</p>');

export const paymentPage = page('Оплата', '<p>Платеж принят. Вернитесь в приложение.</p>');

export const subscribedPage = page('Бот', '<p>Вы подписаны на уведомления. Вернитесь в приложение.</p>');

/** The address that opens a page of the site already signed in. */
export const autologinAddress = ({ origin }: World, localPath: string, token: string) =>
  `${new URL(origin).host}${localPath}?token=${token}`;
