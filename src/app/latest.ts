/**
 * Late replies: a server call may answer after its screen has closed, after a newer call, or after the user has changed.
 * A line of work marks its newest run and asks after every wait whether that run still counts.
 *
 *   const loading = createLatest();
 *   const isCurrent = loading.start();
 *   const orders = await getOrdersMW();
 *   if (!isCurrent()) return;
 */

let signOuts = 0;
let sessionChanges = 0;

/** Tells whether nobody has signed out since the call. Whoever signs in goes on with what he began as a guest. */
export const watchUser = () => {
  const user = signOuts;
  return () => user === signOuts;
};

export const createLatest = () => {
  let newest = 0;
  return {
    /** Begins a run, which ends the one before it. */
    start: () => {
      newest += 1;
      const run = newest;
      const isSameUser = watchUser();
      return () => run === newest && isSameUser();
    },
    /** Ends the run under way: its replies no longer count. */
    cancel: () => {
      newest += 1;
    },
  };
};

/**
 * For state that screens fill one after another. A closed screen is there until it has moved out, so that its clean-up may
 * come after the start of the next one, and must then leave the state alone.
 *
 *   const byNewest = onlyNewest();
 *   open: (id) => { load(id); return byNewest(reset); }
 */
export const onlyNewest = () => {
  let newest: object = {};
  return (cleanUp: () => void) => {
    const own = {};
    newest = own;
    return () => {
      if (newest === own) cleanUp();
    };
  };
};

/** Tells whether nobody has signed in or out since the call. */
export const watchSession = () => {
  const session = sessionChanges;
  return () => session === sessionChanges;
};

export const noteSignIn = () => {
  sessionChanges += 1;
};

/** After a sign-out nothing that was under way for that user counts. */
export const noteSignOut = () => {
  signOuts += 1;
  sessionChanges += 1;
};
