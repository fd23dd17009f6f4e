import type { EditableStationInRange, EditableTeacher, EditableTeachingSubject, NamedItem } from '../../../../api';
import { AwayConditions, DistrictType, RussianLevel, TeacherStatus } from '../../../../enums';
import { isSubjectIsForeignLang } from '../../../../orderParams';
import type { EditedEducation, EditedStatus, EditedTeachingPlace } from '../drafts';

/** What is wrong, field by field; an empty text where nothing is. */
export type Validity<Field extends string> = { invalid: boolean } & Record<Field, string>;

const createValidity =
  <Field extends string>(...fields: Field[]) =>
  (messages: { [Name in Field]?: string | false } = {}) =>
    ({
      ...Object.fromEntries(fields.map((field) => [field, messages[field] || ''])),
      invalid: fields.some((field) => messages[field]),
    }) as Validity<Field>;

const isBlank = (text?: string | null) => !text?.trim();

/* Subject */

export const subjectValidity = createValidity(
  'subject',
  'divisions',
  'knowledgeLevels',
  'additions',
  'categories',
  'price',
  'priceExternal',
  'priceRemote',
);

type LessonFormats = Pick<EditableTeacher, 'isHomeLessons' | 'isExternalLessons' | 'isRemoteLessons'>;
type SubjectToCheck = LessonFormats & {
  editedSubject?: Omit<EditableTeachingSubject, 'id'>;
  minLessonPrice: number;
  minRemoteLessonPrice: number;
};

const whatIsWrongWithPrice = (price: number, least: number, lessons: string) => {
  if (price < least) return `Вы указали слишком низкую стоимость ${lessons}. Минимальная стоимость: ${least} руб.`;
  return !price && `Стоимость ${lessons} является обязательной к заполнению`;
};

export const getSubjectValidity = ({
  editedSubject,
  minLessonPrice,
  minRemoteLessonPrice,
  isHomeLessons,
  isExternalLessons,
  isRemoteLessons,
}: SubjectToCheck) => {
  if (!editedSubject) return subjectValidity({ subject: 'Выберите предмет' });
  const { subject, divisions, knowledgeLevels, categories, price, priceExternal, priceRemote } = editedSubject;
  return subjectValidity({
    divisions: !divisions.length && 'Раздел является обязательным к заполнению',
    knowledgeLevels:
      isSubjectIsForeignLang(subject.id) &&
      !knowledgeLevels.length &&
      'Уровень знаний является обязательным к заполнению',
    categories: !categories.length && 'Категории учеников являются обязательными к заполнению',
    price: isHomeLessons && whatIsWrongWithPrice(price, minLessonPrice, 'занятий у себя'),
    priceExternal: isExternalLessons && whatIsWrongWithPrice(priceExternal, minLessonPrice, 'занятий на выезде'),
    priceRemote: isRemoteLessons && whatIsWrongWithPrice(priceRemote, minRemoteLessonPrice, 'дистанционных занятий'),
  });
};

/* Education and status */

export const educationValidity = createValidity(
  'locality',
  'institution',
  'institutionDivision',
  'speciality',
  'graduationYear',
  'comments',
);

type EducationToCheck = { educationLocality?: NamedItem | string | null; editedEducation: EditedEducation };

export const getEducationValidity = ({ educationLocality, editedEducation }: EducationToCheck) => {
  const { institution, institutionName, speciality, graduationYear } = editedEducation;
  const hasLocality = typeof educationLocality === 'string' ? !isBlank(educationLocality) : !!educationLocality;
  return educationValidity({
    locality: !hasLocality && 'Укажите город',
    institution: !institution && isBlank(institutionName) && 'Укажите учебное заведение',
    speciality: isBlank(speciality) && 'Укажите специальность',
    graduationYear: !Number(graduationYear) && 'Укажите год окончания',
  });
};

export const statusValidity = createValidity(
  'teacherStatus',
  'statusRelevantDate',
  'locality',
  'statusInstitution',
  'russianLevel',
  'homeCountry',
);

export const getStatusValidity = (status: EditedStatus) => {
  const { teacherStatus, statusRelevantDate, locality, statusInstitution, russianLevel, homeCountry } = status;
  switch (teacherStatus?.id) {
    case undefined:
      return statusValidity({ teacherStatus: 'Необходимо выбрать статус' });
    case TeacherStatus.STUDENT:
    case TeacherStatus.GRADUATE:
      return statusValidity({
        statusRelevantDate:
          !statusRelevantDate && 'Необходимо выбрать предполагаемую дату окончания учебного заведения',
      });
    case TeacherStatus.SCHOOL_TEACHER:
    case TeacherStatus.COLLEGE_TEACHER:
      return statusValidity({
        locality: !locality && 'Необходимо выбрать город',
        statusInstitution: locality && !statusInstitution ? 'Необходимо выбрать учебное заведение' : '',
      });
    case TeacherStatus.NATIVE_SPEAKER:
      return statusValidity({
        russianLevel: russianLevel === RussianLevel.Unknown && 'Необходимо выбрать уровень владения русским языком',
        homeCountry: !homeCountry && 'Необходимо выбрать страну',
      });
    default:
      return statusValidity();
  }
};

/* Teaching place */

export const teachingPlaceValidity = createValidity(
  'lessonsFormat',
  'fullAddress',
  'stationsInRange',
  'awayConditions',
  'awayConditionsTime',
);

/** At least one metro station has no travel time. */
export const hasMetroWithoutTimes = (stations: readonly EditableStationInRange[]) =>
  stations.some(
    ({ station, walkTime, transportTime }) => station.type === DistrictType.MetroStation && !walkTime && !transportTime,
  );

const whatIsWrongWithStations = ({ stationsInRange, isLessonsConducted }: EditedTeachingPlace) => {
  if (!stationsInRange.length) return 'Укажите хотя бы один район';
  return isLessonsConducted && hasMetroWithoutTimes(stationsInRange) && 'Укажите хотя бы одно расстояние от метро';
};

export const getTeachingPlaceValidity = ({ editedTeachingPlace }: { editedTeachingPlace: EditedTeachingPlace }) => {
  const { isLessonsConducted, isDeparting, fullAddress, awayConditions, awayConditionsTime } = editedTeachingPlace;
  return teachingPlaceValidity({
    lessonsFormat:
      !isLessonsConducted &&
      !isDeparting &&
      'Укажите, проводите ли вы занятия по этому адресу, выезжаете ли вы с этого адреса к ученикам',
    fullAddress: !(fullAddress?.number && fullAddress.street) && 'Укажите адрес',
    stationsInRange: whatIsWrongWithStations(editedTeachingPlace),
    awayConditions: isDeparting && awayConditions === AwayConditions.NOT_SET && 'Условия выезда не указаны',
    awayConditionsTime:
      isDeparting &&
      awayConditions === AwayConditions.WITH_CONDITIONS &&
      !awayConditionsTime &&
      'Условие по времени указано некорректно',
  });
};

/* Certificate */

export const certificateValidity = createValidity('certificateName');

export const getCertificateValidity = ({ certificate }: { certificate: { name: string } }) =>
  certificateValidity({ certificateName: !certificate.name && 'Необходимо указать описание документа' });
