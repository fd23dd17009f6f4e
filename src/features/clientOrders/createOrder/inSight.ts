import type { NamedItem } from '../../../api';
import type { Update } from '../../../app/store';
import { YesNo } from '../../../enums';
import { withValues } from './answers';
import { getChosenBands, getPriceOfBands } from './priceBands';
import type { CreateOrderState, SubjectAndPupil } from './state';
import { getSteps } from './stepList';

type Settle = (state: CreateOrderState) => CreateOrderState;

export const isAbout = (order: SubjectAndPupil, asked: SubjectAndPupil | undefined) =>
  order.subjectId === asked?.subjectId && order.pupilCategoryId === asked.pupilCategoryId;

/**
 * The chosen teachers, without those who don't teach the subject: they are there again when it is changed back. Of those
 * who came with the page's address it isn't known.
 */
export const getInvitedTeachers = ({
  orderParams: { subjectId, teacherIds },
  taughtSubjects,
}: Pick<CreateOrderState, 'orderParams' | 'taughtSubjects'>) =>
  teacherIds.filter((id) => subjectId === null || (taughtSubjects[id]?.includes(subjectId) ?? true));

/** The field of a search holds the name of what was chosen there. Another text takes the choice away. */
const settleSearches: Settle = (state) => {
  const { searchSubject, district, orderParamsAdditionalPropertiesObject: properties } = state;
  const { educationalInstitution, pupilAddress } = properties;
  const institution = educationalInstitution.value;
  const institutionName = typeof institution === 'string' ? institution : institution?.name;
  const isGone = (name: string | undefined, text: string) => name !== undefined && name !== text;

  const isSubjectGone = isGone(searchSubject?.name, state.searchSubjectsSearchTerm);
  const isDistrictGone = isGone(district?.name, state.districtSearchTerm);
  const isInstitutionGone = isGone(institutionName, state.educationalInstitutionSearchTerm);
  const isAddressGone = isGone(pupilAddress.value?.value, state.pupilAddressSearchTerm);
  return {
    ...withValues(
      state,
      { ...(isSubjectGone && { subjectId: null }), ...(isDistrictGone && { districtId: null }) },
      { ...(isInstitutionGone && { educationalInstitution: null }), ...(isAddressGone && { pupilAddress: null }) },
    ),
    searchSubject: isSubjectGone ? null : searchSubject,
    district: isDistrictGone ? undefined : district,
  };
};

/** Of what was chosen that stays which is offered, or came with the subject where nothing is. */
const keepOffered = (ids: readonly number[], offered: readonly NamedItem[], preset: readonly number[] | null = []) => {
  const known = offered.length ? offered.map(({ id }) => id) : (preset ?? []);
  return ids.filter((id) => known.includes(id));
};

const withDivisionStep = (state: CreateOrderState, withSubjectDivision: boolean): CreateOrderState => {
  if (withSubjectDivision === state.stepsFilterFlags.withSubjectDivision) return state;
  const stepsFilterFlags = { ...state.stepsFilterFlags, withSubjectDivision };
  return { ...state, stepsFilterFlags, steps: getSteps({ ...state, stepsFilterFlags }) };
};

/** Nothing is asked about a subject without divisions, and a sole one is chosen. */
const settleDivisions: Settle = (state) => {
  const { orderParams, divisions, detailsOf, loadingDivisions, errorLoadingDivisions, searchSubject } = state;
  const isKnown = !loadingDivisions && isAbout(orderParams, detailsOf);
  const settled = withDivisionStep(state, !isKnown || !!errorLoadingDivisions || divisions.length > 1);
  if (!isKnown) return settled;
  const subjectDivisionIds =
    divisions.length === 1
      ? divisions.map(({ id }) => id)
      : keepOffered(orderParams.subjectDivisionIds, divisions, searchSubject?.divisionIds);
  return withValues(settled, { subjectDivisionIds });
};

/** A subject that has told its purpose leaves no room for others. */
const settleAdditions: Settle = (state) => {
  const { orderParams, additions, detailsOf, loadingAdditions, searchSubject, stepsFilterFlags } = state;
  if (!stepsFilterFlags.withSubjectAddition) return withValues(state, {}, { subjectAdditionFreeText: '' });
  if (loadingAdditions || !isAbout(orderParams, detailsOf)) return state;
  return withValues(state, {
    subjectAdditionIds: keepOffered(orderParams.subjectAdditionIds, additions, searchSubject?.additionIds),
  });
};

/** A price of the bands is one of those that are offered now. */
const settlePrice: Settle = (state) => {
  const { priceRangesWithNumberOfTeachers: bands, customPriceRange, orderParams } = state;
  if (customPriceRange || !bands.length) return state;
  return withValues(state, getPriceOfBands(bands, getChosenBands(bands, orderParams)));
};

/** Who looks for lessons of his own is the pupil too. */
const settleStudent: Settle = (state) => {
  const isTutee = state.orderParamsAdditionalPropertiesObject.clientIsTutee.value === YesNo.YES;
  return withValues(state, { studentName: isTutee ? state.orderParams.contactName : '' });
};

const RULES = [settleSearches, settleDivisions, settleAdditions, settlePrice, settleStudent];

/**
 * The wizard's state after a change. It holds only what its client sees as his answers: whoever has changed his mind has
 * the order of somebody who gave the last answers at once.
 */
export const changeAnswers = (state: CreateOrderState, update: Update<CreateOrderState>) =>
  RULES.reduce(
    (settled, settle) => settle(settled),
    typeof update === 'function' ? update(state) : { ...state, ...update },
  );
