import type { OrderParamsAdditionalPropertiesObject, RemoteExistingOrderParams } from '../../../api';
import { deepEqual } from '../../../app/store';
import { getExistingOrderParamsFromRemoteExistingOrderParams, withPropertyValues } from '../../../orderParams';
import { readProperties, withoutFormerLists } from './orderChanges';
import { getClientOrderEditorFieldsRoadmap } from './roadmap';
import type { LoadedEditorState } from './state';

/** What depends on each other can't come in part from here and in part from elsewhere. */
const RELATED: readonly (readonly string[])[] = [
  ['minPrice', 'maxPrice'],
  ['minAge', 'maxAge'],
  ['areaId', 'districtId', 'lessonPlace', 'pupilAddress', 'travelDistanceOfThePupil', 'showTeachersNearbyPupil'],
  [
    'pupilCategoryId',
    'subjectAdditionIds',
    'subjectDivisionIds',
    'purposesData',
    'clientIsTutee',
    'educationalInstitution',
    'studentCourse',
    'examPreparationLevel',
    'deadlineForExam',
    'currentScoresOnTheExam',
    'desiredScoresOnTheExam',
    'typeOfMathExam',
  ],
];

const valuesOf = (properties: OrderParamsAdditionalPropertiesObject) =>
  Object.fromEntries(Object.entries(properties).map(([name, { value }]) => [name, value]));

/** The order as it has become elsewhere, with what has been changed here and isn't saved yet. */
export const renewOrder = (state: LoadedEditorState, received: RemoteExistingOrderParams): LoadedEditorState => {
  const newer = getExistingOrderParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams: received });
  const stored = new Map(
    Object.entries({ ...state.storedOrderParams, ...valuesOf(readProperties(state.storedOrderParams)) }),
  );
  const { additionalProperties: _stored, ...order } = state.editableOrderParams;
  const values = valuesOf(state.editableOrderParamsAdditionalPropertiesObject);

  const isChanged = (name: string, value: unknown) => !deepEqual(value, stored.get(name));
  const changed = Object.entries({ ...order, ...values }).flatMap(([name, value]) =>
    isChanged(name, value) ? name : [],
  );
  const kept = new Set([...changed, ...RELATED.filter((names) => names.some((name) => changed.includes(name))).flat()]);
  const keptOf = (record: object) => Object.fromEntries(Object.entries(record).filter(([name]) => kept.has(name)));

  const editableOrderParams = { ...newer, ...keptOf(order) };
  const fieldsRoadmap = getClientOrderEditorFieldsRoadmap({
    initialField: state.initialField ?? '',
    orderParams: editableOrderParams,
  });
  const fieldIndex = Math.max(fieldsRoadmap.indexOf(state.field ?? ''), 0);
  return withoutFormerLists(state, {
    ...state,
    storedOrderParams: newer,
    editableOrderParams,
    editableOrderParamsAdditionalPropertiesObject: withPropertyValues(readProperties(newer), keptOf(values)),
    fieldsRoadmap,
    fieldIndex,
    field: fieldsRoadmap[fieldIndex] ?? null,
  });
};
