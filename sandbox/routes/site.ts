/*
 * Serves what is opened outside the JSON API: pictures, videos, files, HTML pages and scripts.
 * Fixed texts are wrapped by html or script, while file picks its content by path. Three of the
 * addresses also act on the world: the bot link subscribes a person, a payment link pays for
 * lessons, and the bank's page settles a payment once a decision comes.
 */
import { byId } from '../find';
import { type Call, forAnyone, forPerson, type Route } from '../routing';
import { decidePayment, payLessons } from '../rules/payments';
import { fileAt, serve } from '../site/files';
import { longVideo } from '../site/longVideo';
import {
  addCardPage,
  answeredPage,
  checkoutScript,
  confirmationPage,
  helpPage,
  paymentPage,
  payoutsScript,
  subscribedPage,
  supportChatPage,
  termsPage,
} from '../site/pages';
import { draw } from '../site/pictures';
import { video } from '../site/video';

const typed = (type: string, ...parts: BlobPart[]) => new Blob(parts, { type });

/**
 * atob gives a string with one character per byte, so the char codes are the bytes of the video.
 */
const mp4 = (base64: string) =>
  typed(
    'video/mp4',
    Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0)),
  );

const samples: { [path in string]?: Blob } = {
  '/sandbox/videos/presentation.mp4': mp4(video),
  '/sandbox/videos/long-presentation.mp4': mp4(longVideo),
  '/sandbox/files/homework.txt': typed('text/plain;charset=utf-8', 'Решите задачи 1–5.'),
};

const file = ({ world, path, headers }: Call<undefined>) => {
  // A picture is drawn only while no stored file has its path, so a stored .svg wins over a
  // drawing. For other paths this is false, and the lookup below goes on to fileAt.
  const drawn = path.endsWith('.svg') && !world.files.has(path) && typed('image/svg+xml', draw(world, path));
  return serve(samples[path] ?? (drawn || fileAt(world, path)), headers);
};

/**
 * Returns a handler rather than a Response, since a body can be read only once and a new reply is
 * needed per request.
 */
const html = (text: string) => () => new Response(text, { headers: { 'content-type': 'text/html;charset=utf-8' } });

/** The messenger's bot knows the person by the link that was opened. */
const subscribe = ({ world, id }: Call<undefined>) => {
  const { settings } = byId(world.people, id);
  Object.assign(settings.messageSettings, { sendTelegram: true, telegramUserId: id });
  return html(subscribedPage)();
};

/** Whoever opens a payment link pays for its lessons. */
const pay = ({ world, query }: Call<undefined>) => {
  // With ids=4,7 the lessons 4 and 7 are paid; without ids the list is empty.
  payLessons(world, query.text('ids')?.split(',').map(Number) ?? []);
  return html(paymentPage)();
};

/** The bank's page, and what follows once it was answered. */
const confirm = ({ world, query }: Call<undefined>) => {
  const decision = query.text('decision');
  // The first visit has no decision and gets the page to choose one; a visit that carries a
  // decision settles the payment.
  if (!decision) return html(confirmationPage(query.text('paymentId') ?? ''))();
  decidePayment(world, query.text('paymentId'), decision);
  return html(answeredPage)();
};

const script = (text: string) => () => new Response(text, { headers: { 'content-type': 'text/javascript' } });

/** What the site and other servers serve beside the API. */
export const siteRoutes: Route[] = [
  forAnyone.get('/sandbox/pictures/:name', file),
  forAnyone.get('/sandbox/videos/:name', file),
  forPerson.get('/sandbox/files/:name', file),
  forAnyone.get('/legal.aspx', html(termsPage)),
  forAnyone.get('/sandbox/help', html(helpPage())),
  forAnyone.get('/sandbox/help/:page', ({ path }) => html(helpPage(path.split('/').at(-1)))()),
  forAnyone.get('/sandbox/chat', html(supportChatPage)),
  forAnyone.get('/sandbox/telegram/:id', subscribe),
  forAnyone.get('/api/payments/confirmation', confirm),
  forAnyone.get('/payments/lessons.aspx', pay),
  forAnyone.get('/teacher/addCard.aspx', html(addCardPage)),
  forAnyone.get('/sandbox/payouts.js', script(payoutsScript)),
  forAnyone.get('/sandbox/checkout.js', script(checkoutScript)),
];
