import type { Dayjs } from 'dayjs';
import {
  createOneTimeThingMW,
  deleteOneTimeThingMW,
  editOneTimeThingMW,
  getTimeFramesMW,
  type TimeFrame,
} from '../../../api';
import { emit, TeacherScheduleEvents } from '../../../app/events';
import type { SetState } from '../../../app/store';
import {
  getEndFromDayStart,
  getMillisecondsFromDayStart,
  MINUTE,
  readDay,
  toDayText,
  writeDayWithZ,
} from '../../../app/utils';
import { asDeleted } from '../../../services';
import { createSendOnce } from '../../createOnce';
import { createFormWork } from '../../formWork';
import {
  type EditEventState,
  type EditedEvent,
  type EventValidity,
  editEventInitialState,
  type ScheduleState,
} from './state';

type TimedEvent = EditedEvent & Pick<TimeFrame, 'timeFrom' | 'timeTo'>;

const hasTimes = (event: EditedEvent): event is TimedEvent =>
  event.timeFrom !== undefined && event.timeTo !== undefined;

const whatIsWrongWithTime = (event: EditedEvent) => {
  if (!hasTimes(event)) return 'Укажите время начала и окончания';
  const duration = event.timeTo - event.timeFrom;
  if (duration < 0) return 'Продолжительность указана некорректно';
  if (duration < 5 * MINUTE) return 'Минимальная продолжительность — 5 минут';
  return undefined;
};

const findMistakes = (event: EditedEvent): EventValidity => {
  const mistakes: EventValidity = {};
  const time = whatIsWrongWithTime(event);
  if (!event.date) mistakes.date = 'Укажите дату';
  if (time) mistakes.time = time;
  if (!event.description.trim()) mistakes.description = 'Укажите описание';
  return mistakes;
};

const isSaved = (event: EditedEvent): event is TimeFrame => event.id !== undefined;

/** Among the affairs of its day: a new one with all that was entered. An equal one may be there on purpose. */
const findCreated = async ({ date, timeFrom, timeTo, description }: EditedEvent, known: readonly TimeFrame[]) => {
  const day = toDayText(date);
  const affairs = await getTimeFramesMW({ dateFrom: day, dateTo: toDayText(readDay(date).add(1, 'day')) });
  return affairs.find(
    (affair) =>
      known.every(({ id }) => id !== affair.id) &&
      toDayText(affair.date) === day &&
      affair.timeFrom === timeFrom &&
      affair.timeTo === timeTo &&
      affair.description === description,
  );
};

/** The form of one affair: of a new one, or of one that is in the schedule. */
export const createEditEventControls = (getState: () => ScheduleState, setState: SetState<ScheduleState>) => {
  const change = (part: Partial<EditEventState>) =>
    setState((state) => ({ ...state, editEvent: { ...state.editEvent, ...part } }));
  const fill = (part: Partial<EditedEvent>, field: keyof EventValidity) => {
    const { event, validity } = getState().editEvent;
    change({ event: { ...event, ...part }, validity: { ...validity, [field]: '' } });
  };

  const { open, reset, send } = createFormWork<'saving' | 'deleting'>({
    setBusy: (flag, isBusy) => change({ [flag]: isBusy }),
    clear: () => change(editEventInitialState),
  });

  const checkValidity = (onValid: (event: TimedEvent) => void) => {
    const { event } = getState().editEvent;
    const validity = findMistakes(event);
    if (hasTimes(event) && !Object.keys(validity).length) onValid(event);
    else change({ validity });
  };

  const sendOnce = createSendOnce<readonly TimeFrame[]>();

  const save = async (call: (event: TimedEvent) => Promise<void>) => {
    let saving = Promise.resolve(false);
    checkValidity((event) => {
      saving = send('saving', async () => {
        await call(event);
        return true;
      });
    });
    return saving;
  };

  return {
    /** Begins with an empty form, or with an affair of the schedule; the returned clean-up forgets it. */
    initialize: (given?: TimeFrame) => {
      const close = open();
      if (given) {
        // A page that Forward brings back was given the affair as it was when that page was first opened.
        change({ event: getState().timeFrames.find(({ id }) => id === given.id) ?? given });
      }
      return close;
    },
    reset,

    setDate: (date?: Dayjs) => {
      if (date) fill({ date: writeDayWithZ(date) }, 'date');
    },
    setTimeFrom: (time?: Dayjs) => {
      if (time) fill({ timeFrom: getMillisecondsFromDayStart(time.startOf('minute')) }, 'time');
    },
    setTimeTo: (time?: Dayjs) => {
      if (time) fill({ timeTo: getEndFromDayStart(time.startOf('minute')) }, 'time');
    },
    setDescription: (description: string) => fill({ description }, 'description'),

    checkValidity,
    createEvent: () =>
      save(async (event) => {
        const created = await sendOnce({
          deed: JSON.stringify(event),
          known: getState().timeFrames,
          call: () => createOneTimeThingMW(event),
          find: (known) => findCreated(event, known),
        });
        emit(TeacherScheduleEvents.CREATE_TIME_FRAME, created);
      }),
    editEvent: () =>
      save(async (event) => {
        if (!isSaved(event)) throw new Error('Only an affair of the schedule can be edited');
        emit(TeacherScheduleEvents.EDIT_TIME_FRAME, await editOneTimeThingMW(event));
      }),
    deleteEvent: (id: number) =>
      send('deleting', async () => {
        await deleteOneTimeThingMW({ id }).catch(asDeleted);
        emit(TeacherScheduleEvents.DELETE_TIME_FRAME, id);
        return true;
      }),
  };
};
