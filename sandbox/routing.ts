import type { Query } from './query';
import { refused } from './replies';
import { type Person, personIsClient, type Teacher, type World } from './world';

export type Call<Body> = {
  world: World;
  path: string;
  query: Query;
  /** The number that stands for ":id" in the path. */
  id: number;
  /** The JSON body, or the text fields of a form. */
  body: Body;
  /** The file of a form. */
  file: File | undefined;
  headers: Headers;
};

/** Every call that is refused answers with an envelope, but for the few that have a form of their own. */
type RefusalForm = typeof refused | ((errorMessage?: string) => unknown);

export type Route = {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  path: string;
  admits: (person: Person | undefined, world: World) => boolean;
  answer: (call: Call<unknown>, person: Person | undefined) => unknown;
  refusal: RefusalForm;
};

/** A call is named by its path as the routes write it, with its method before it where two share the path. */
export const isCallTo = (route: Route, call: string) => call === route.path || call === `${route.method} ${route.path}`;

type Handler<Body, Caller> = (call: Call<Body> & Caller) => unknown;

const createRoutes = <Caller>(identify: (person: Person | undefined, world: World) => Caller | undefined) => {
  const route =
    (method: Route['method']) =>
    // The app is the only caller, so a body has the type under which the app sends it.
    <Body = undefined>(path: string, handler: Handler<Body, Caller>, refusal: RefusalForm = refused): Route => ({
      method,
      path,
      admits: (person, world) => identify(person, world) !== undefined,
      answer: (call, person) => {
        const caller = identify(person, call.world);
        return caller && handler({ ...(call as Call<Body>), ...caller });
      },
      refusal,
    });
  return { get: route('GET'), post: route('POST'), put: route('PUT'), delete: route('DELETE') };
};

/** Calls that a guest may make; `person` is there when he has signed in. */
export const forAnyone = createRoutes((person) => ({ person }));
/** A guest gets 403, as does everybody without the role from the next two. */
export const forPerson = createRoutes((person) => person && { person });
export const forTeacher = createRoutes((person, world): { person: Person; teacher: Teacher } | undefined => {
  const teacher = world.teachers.find(({ id }) => id === person?.id);
  return person && teacher && { person, teacher };
});
export const forClient = createRoutes((person) => (person && personIsClient(person) ? { person } : undefined));
