/*
 * Holds the draft of one address where a teacher gives lessons, from the opening of its editor
 * until the draft passes validation and is handed on. Changes by the person go through `edit`,
 * which updates the draft and blanks the messages about the fields concerned in one step.
 * Validation happens in `checkValidity` alone, which either shows the messages or passes the draft
 * to the caller and then resets the editor. The empty place also serves the questionnaire as the
 * base of the address it saves.
 */
import type { AddressSuggestion, AreaData, EditableStationInRange } from '../../../api';
import { AwayConditions } from '../../../enums';
import type { EditedTeachingPlace } from './drafts';
import type { Check, EditorPart } from './editorPart';
import { getTeachingPlaceValidity, teachingPlaceValidity } from './rules';

/**
 * Shared by the initial state, new addresses and the questionnaire, so it must not be mutated;
 * `edit` spreads it into a new object instead.
 */
export const emptyPlace: EditedTeachingPlace = {
  isLessonsConducted: false,
  isDeparting: false,
  fullAddress: { block: null, building: null, city: null, number: '', street: '', unparsed: null },
  stationsInRange: [],
  awayConditions: AwayConditions.NOT_SET,
  awayConditionsTime: null,
  comments: '',
  pureComments: '',
  latitude: 0,
  longitude: 0,
  metro: null,
  transportTime: null,
  addressString: '',
};

export const editTeachingPlaceInitialState = {
  visible: false,
  /** The region in which addresses are searched is known. */
  initialized: false,
  area: undefined as AreaData | undefined,
  editedTeachingPlace: emptyPlace,
  /** The profile's entry as the editing began with it. */
  opened: undefined as EditedTeachingPlace | undefined,
  validity: teachingPlaceValidity(),
};

type PlaceValidity = typeof editTeachingPlaceInitialState.validity;

export const createTeachingPlaceEditControls = (editor: EditorPart<typeof editTeachingPlaceInitialState>) => {
  // Changes the draft and empties the named messages, leaving the others visible. With
  // `'fullAddress'`, for example, `cleared` is `{ fullAddress: '' }` and a message about the
  // stations stays. It doesn't validate anew: `checkValidity` does that.
  const edit = (changes: Partial<EditedTeachingPlace>, ...clearedFields: (keyof PlaceValidity)[]) => {
    const { editedTeachingPlace, validity } = editor.get();
    const cleared = Object.fromEntries(clearedFields.map((field) => [field, '']));
    editor.change({
      editedTeachingPlace: { ...editedTeachingPlace, ...changes },
      validity: { ...validity, ...cleared },
    });
  };

  return {
    /** With an entry of the profile, or without one for a new address. */
    openTeachingPlaceEditor: (area: AreaData, opened?: EditedTeachingPlace) =>
      editor.change({ area, editedTeachingPlace: opened ?? emptyPlace, opened, initialized: true, visible: true }),
    closeTeachingPlaceEditor: editor.reset,

    /** Empties the travel times from the metro, which only pupils who come need. */
    toggleIsLessonsConducted: () => {
      const { isLessonsConducted, stationsInRange } = editor.get().editedTeachingPlace;
      edit(
        {
          isLessonsConducted: !isLessonsConducted,
          stationsInRange: stationsInRange.map((station) => ({ ...station, walkTime: null, transportTime: null })),
        },
        'lessonsFormat',
        'stationsInRange',
      );
    },
    // Switching in either direction drops the conditions of travel, so those chosen earlier don't
    // come back when it is switched on again. The message about the lessons' format goes too, as
    // this toggle is one of the two that answer it.
    toggleIsDeparting: () =>
      edit(
        {
          isDeparting: !editor.get().editedTeachingPlace.isDeparting,
          awayConditions: AwayConditions.NOT_SET,
          awayConditionsTime: null,
        },
        'lessonsFormat',
        'awayConditions',
        'awayConditionsTime',
      ),
    /** Also replaces the point on the map and the server's text, which belong to the former address. */
    setAddress: ({ details }: AddressSuggestion) =>
      edit(
        {
          fullAddress: { ...details, number: details.house, unparsed: null },
          latitude: details.latitude ?? 0,
          longitude: details.longitude ?? 0,
          addressString: '',
        },
        'fullAddress',
      ),
    setStationsInRange: (stationsInRange: EditableStationInRange[]) => edit({ stationsInRange }, 'stationsInRange'),
    // The time is set together with the condition, since it may be null for one and needed for
    // another; both messages are cleared for the same reason.
    setAwayConditions: (awayConditions: AwayConditions, awayConditionsTime: number | null) =>
      edit({ awayConditions, awayConditionsTime }, 'awayConditions', 'awayConditionsTime'),

    /** Closes the editor when all is well. */
    checkValidity: ({ onValid, onInvalid }: Check<EditedTeachingPlace, PlaceValidity>) => {
      const { editedTeachingPlace } = editor.get();
      const validity = getTeachingPlaceValidity({ editedTeachingPlace });
      if (validity.invalid) {
        // The draft stays as it is, so the person can correct it; only the messages are replaced.
        editor.change({ validity });
        return onInvalid?.(validity);
      }
      // Must come before the reset: a handler such as `saveTeachingPlace` still reads
      // `editTeachingPlace.opened` from the state. If it throws, the reset isn't reached and the
      // draft remains.
      onValid(editedTeachingPlace);
      editor.reset();
    },
  };
};
