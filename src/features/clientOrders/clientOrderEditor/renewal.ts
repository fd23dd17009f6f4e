import type { OrderParamsAdditionalPropertiesObject, RemoteExistingOrderParams } from '../../../api';
import { joinTexts, keepChanges } from '../../../app/utils';
import { getExistingOrderParamsFromRemoteExistingOrderParams, withPropertyValues } from '../../../orderParams';
import { readProperties, withoutFormerLists } from './orderChanges';
import { getClientOrderEditorFieldsRoadmap } from './roadmap';
import type { LoadedEditorState } from './state';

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

const isAmong =
  (record: object) =>
  ([name]: [string, unknown]) =>
    name in record;

/** The order as the server has it now, with what has been changed here and isn't saved yet. */
export const renewOrder = (state: LoadedEditorState, received: RemoteExistingOrderParams): LoadedEditorState => {
  const newer = getExistingOrderParamsFromRemoteExistingOrderParams({ remoteExistingOrderParams: received });
  const newerProperties = readProperties(newer);
  const storedProperties = readProperties(state.storedOrderParams);
  const { additionalProperties: _stored, ...order } = state.editableOrderParams;
  const properties = state.editableOrderParamsAdditionalPropertiesObject;
  const values = valuesOf(properties);

  const merged = Object.entries(
    keepChanges<Record<string, unknown>>(
      { ...newer, ...valuesOf(newerProperties) },
      { ...state.storedOrderParams, ...valuesOf(storedProperties) },
      { ...order, ...values },
      RELATED,
    ),
  );
  const editableOrderParams = { ...newer, ...Object.fromEntries(merged.filter(isAmong(order))) };
  const fieldsRoadmap = getClientOrderEditorFieldsRoadmap({
    initialField: state.initialField ?? '',
    orderParams: editableOrderParams,
  });
  const fieldIndex = Math.max(fieldsRoadmap.indexOf(state.field ?? ''), 0);
  return withoutFormerLists(state, {
    ...state,
    storedOrderParams: newer,
    editableOrderParams,
    editableOrderParamsAdditionalPropertiesObject: withPropertyValues(newerProperties, {
      ...Object.fromEntries(merged.filter(isAmong(values))),
      comments: joinTexts(
        [storedProperties.comments.value, ...state.sentComments, properties.comments.value],
        newerProperties.comments.value,
      ),
    }),
    fieldsRoadmap,
    fieldIndex,
    field: fieldsRoadmap[fieldIndex] ?? null,
  });
};
