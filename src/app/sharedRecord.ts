import { AppState } from 'react-native';
import { AppEvents, subscribe } from './events';
import { watchUser } from './latest';
import { keepTone, noteWork } from './quietly';
import { deepEqual } from './store/deepEqual';

type Edit<Stored> = (record: Stored) => Stored;

type SharedRecord<Stored> = {
  /** The record as the server has it now. */
  read: () => Promise<Stored>;
  /** Sends it whole. Gives the record as the server has it then, or throws where it wasn't taken. */
  write: (record: Stored, read: Stored) => Promise<Stored>;
  /** The record with all that has been changed here. */
  show: (record: Stored) => void;
  /** A save waits or is under way; or the last one has ended, with what it threw, if anything. */
  tell: (saving: boolean, error?: unknown) => void;
};

/** Whoever leaves the page may end it: then what he has changed is sent at once, on what was read before. */
export const unlessLeaving = <Stored>(reading: Promise<Stored>, known: Stored | undefined) =>
  new Promise<Stored>((resolve, reject) => {
    const leave = () => known !== undefined && resolve(known);
    const stop = subscribe(AppEvents.BACKGROUND_STATE, leave);
    reading.then(resolve, reject).finally(stop);
    if (AppState.currentState === 'background') leave();
  });

/**
 * A record that the server takes only whole, while its owner may change it in another tab or on his phone. So what is kept
 * here are the changes, not the record that came of them: a save reads the record, applies them and sends the result, one
 * save after another. What was written elsewhere stays. A save that fails keeps its changes for the next one.
 *
 *   const settings = createSharedRecord({ read: getSettingsMW, write: setSettingsMW, show, tell });
 *   settings.change((now) => ({ ...now, showOnMap: true }));
 *
 * `createLoad({ call: settings.read, take: settings.take, renewed: true, … })` loads it, and follows what is done elsewhere.
 */
export const createSharedRecord = <Stored>({ read, write, show, tell }: SharedRecord<Stored>) => {
  const isSameUser = watchUser();
  let known: Stored | undefined;
  let edits: Edit<Stored>[] = [];
  let lastJob: Promise<unknown> = Promise.resolve();
  let finishedJobs = 0;
  let isSaving = false;
  let waitingSave: Promise<void> | undefined;

  const withEdits = (record: Stored, made = edits) => made.reduce((edited, edit) => edit(edited), record);

  const take = (record: Stored) => {
    known = record;
    show(withEdits(record));
  };

  /** Work that must not lie between the reading and the writing of a save. */
  const inTurn = <Result>(job: () => Promise<Result>) => {
    const done = lastJob.then(job);
    const finish = () => {
      finishedJobs += 1;
    };
    lastJob = done.then(finish, finish);
    return done;
  };

  const send = async () => {
    const before = known;
    const reading = read();
    const assumed = await unlessLeaving(reading, before);
    if (!isSameUser()) return;
    const sent = edits;
    let stored = await write(withEdits(assumed), assumed);
    // The page has lived on: the answer that it didn't wait for may know of more.
    const present = assumed === before ? await reading.catch(() => assumed) : assumed;
    if (!isSameUser()) return;
    if (!deepEqual(present, assumed)) stored = await write(withEdits(present, sent), present);
    if (!isSameUser()) return;
    edits = edits.slice(sent.length);
    take(stored);
  };

  const save = () => {
    isSaving = true;
    tell(true);
    waitingSave ??= inTurn(async () => {
      waitingSave = undefined;
      const outcome = edits.length ? await send().catch((error) => ({ error })) : undefined;
      isSaving = waitingSave !== undefined;
      // The next save tries the same again.
      if (isSameUser()) tell(isSaving, isSaving ? undefined : outcome?.error);
    });
    // Some of its steps may go quietly.
    noteWork(waitingSave);
    return waitingSave;
  };

  return {
    /** An answer that was on its way during a save may not know of it. */
    read: async () => {
      const send = keepTone();
      for (;;) {
        const before = finishedJobs;
        const record = await send(read);
        if (before === finishedJobs) return record;
      }
    },
    take,
    withEdits: (record: Stored) => withEdits(record),
    /** Something has been changed on the server by another call than a save. One under way may not know of it. */
    note: (edit: Edit<Stored>) => {
      const takeOver = async () => {
        if (known !== undefined && isSameUser()) take(edit(known));
      };
      takeOver();
      inTurn(takeOver);
    },

    /** Shows the change at once and saves it; settles when that has been tried. */
    change: (edit: Edit<Stored>) => {
      edits = [...edits, edit];
      if (known !== undefined) show(withEdits(known));
      return save();
    },
    /** Tries again what has failed. */
    retry: () => {
      if (!isSaving && edits.length && isSameUser()) save();
    },
    inTurn,

    /** Something here hasn't reached the server yet. */
    isUnsaved: () => isSameUser() && edits.length > 0,
  };
};
