import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { createClock, type Moment } from './clock';
import { createEffects, DroppedConnection, type Effect } from './effects';
import { byId } from './find';
import { parseQuery } from './query';
import { Missing, Refusal } from './replies';
import { routes } from './routes';
import { isCallTo, type Route } from './routing';
import { approveTeacher } from './rules/approve';
import { teacherResponds } from './rules/teacherResponds';
import { createWorld, samePhone } from './world';

export type ReceivedRequest = {
  method: string;
  path: string;
  /** As it was written, with its "?", or empty. */
  query: string;
  headers: Record<string, string>;
  body: unknown;
};

const readBody = async (context: Context) => {
  if (context.req.header('content-type')?.startsWith('multipart/form-data')) {
    const form = await context.req.parseBody();
    return { body: form as unknown, file: Object.values(form).find((part) => part instanceof File) };
  }
  const text = await context.req.text();
  return { body: text ? (JSON.parse(text) as unknown) : undefined, file: undefined };
};

const toResponse = (value: unknown) => {
  if (value instanceof Response) return value;
  if (value === undefined) return new Response('');
  if (typeof value === 'string') return new Response(value, { headers: { 'content-type': 'text/plain' } });
  return Response.json(value);
};

const failure = (status: number, message: string) => Response.json({ message }, { status });

/** The cabinet's server with an invented world behind it. Each test makes its own; the same every time. */
export const createSandbox = ({ now, captcha = false }: { now?: Moment; captcha?: boolean } = {}) => {
  const world = createWorld({ clock: createClock(now), captcha });
  const effects = createEffects(routes);
  const received: { route: Route; request: ReceivedRequest }[] = [];

  const answer = async (route: Route, context: Context, effect: Effect) => {
    const { search, pathname, origin } = new URL(context.req.url);
    world.origin = origin;
    const { headers } = context.req.raw;
    const { body, file } = await readBody(context);
    received.push({
      route,
      request: { method: route.method, path: pathname, query: search, headers: Object.fromEntries(headers), body },
    });

    if (effect.delay) await new Promise((resolve) => setTimeout(resolve, effect.delay));
    await effect.until;
    if (effect.drop) throw new DroppedConnection();
    const askedFailure = effect.status && failure(effect.status, 'As the test asked');
    if (askedFailure && !effect.lost) return askedFailure;
    if (effect.refuse) return toResponse(route.refusal(effect.refuse.errorMessage, effect.refuse.errorCode));

    const token = headers.get('x-auth-token');
    const person = token ? world.accounts.ownerOf(token, world.people) : undefined;
    if (token && !person) return failure(401, 'The token has ended');
    if (!route.admits(person, world)) return failure(403, 'Not for this person');

    try {
      const id = Number(context.req.param('id'));
      const call = { world, path: pathname, query: parseQuery(search), id, body, file, headers };
      const response = toResponse(await route.answer(call, person));
      if (effect.lost) {
        if (askedFailure) return askedFailure;
        throw new DroppedConnection();
      }
      if (effect.newToken && person) response.headers.set('X-Auth-Token', world.accounts.issueToken(person));
      return response;
    } catch (error) {
      if (error instanceof Refusal) return toResponse(route.refusal(error.message, error.errorCode));
      if (error instanceof Missing) return failure(404, error.message);
      throw error;
    }
  };

  const personWith = (phone: string) => {
    const person = world.people.find(({ phoneNumber }) => samePhone(phoneNumber, phone));
    if (!person) throw new Error(`Nobody in the sandbox has the number ${phone}`);
    return person;
  };

  const controls = {
    /** What happens to the next call. */
    next: effects.next,
    /** Holds the next reply back until the result is called. Not to be had from afar. */
    hold: (call: string, effect: Effect = {}) => {
      let release = () => {};
      effects.next(call, { ...effect, until: new Promise<void>((resolve) => (release = resolve)) });
      return () => release();
    },
    /** What happens to every call from now on. */
    always: effects.always,
    /** What arrived, oldest first. */
    requests: (call: string) => received.filter(({ route }) => isCallTo(route, call)).map(({ request }) => request),
    /** The names of all calls that arrived, oldest first, each with its query. */
    calls: () =>
      received.map(({ route, request }) => ({ name: `${route.method} ${route.path}`, query: request.query })),
    setClock: (moment: Moment) => world.clock.set(moment),
    /** The person's next call gets 401. */
    endToken: (phone: string) => world.accounts.endTokens(personWith(phone)),
    /** Accepts what the teacher with this number has sent: his documents and the changes of his profile. */
    approve: (phone: string) => approveTeacher(byId(world.teachers, personWith(phone).id)),
    /** Gives the teacher's id. */
    teacherResponds: (orderId: number) => teacherResponds(world, orderId),
  };

  const app = new Hono();
  app.use(
    cors({
      origin: '*',
      allowHeaders: ['accept', 'content-type', 'x-auth-token', 'x-device-id', 'x-app-version', 'x-mobile-app-version'],
      allowMethods: ['GET', 'POST', 'PUT', 'DELETE'],
      exposeHeaders: ['X-Auth-Token', 'x-version-status', 'x-mobile-app-version-status'],
    }),
  );
  app.use(async (context, next) => {
    await next();
    context.header('Cache-Control', 'no-store');
  });

  // "/orders/filter" must be found before "/orders/:id".
  for (const route of routes.toSorted(
    (one, other) => Number(one.path.includes(':')) - Number(other.path.includes(':')),
  ))
    app.on(route.method, route.path, async (context) => {
      const effect = effects.take(route);
      const overtaken = effect.overtaken && effects.untilOvertaken(route);
      try {
        const response = await answer(route, context, effect);
        for (const [name, value] of Object.entries(effect.headers ?? {})) response.headers.set(name, value);
        await overtaken;
        return response;
      } finally {
        effects.releaseOvertaken(route);
      }
    });

  // Browser tests use the controls from afar: POST /sandbox/next with the list of arguments.
  for (const [name, control] of Object.entries(controls))
    app.post(`/sandbox/${name}`, async (context) => {
      const values: unknown[] = await context.req.json();
      return context.json(Reflect.apply(control, undefined, values) ?? null);
    });

  app.notFound((context) => {
    console.error(`The sandbox has no call ${context.req.method} ${new URL(context.req.url).pathname}`);
    return failure(404, 'No such call');
  });
  app.onError((error) => {
    if (error instanceof DroppedConnection) throw error;
    console.error('The sandbox failed', error);
    return failure(500, 'The sandbox failed');
  });

  return { ...controls, world, fetch: async (request: Request) => app.fetch(request) };
};

export type Sandbox = ReturnType<typeof createSandbox>;
