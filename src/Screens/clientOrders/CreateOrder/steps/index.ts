import type { ComponentType } from 'react';
import { Step } from '../../../../features/clientOrders/createOrder';
import { AreaDistrictStep, AreaStep } from './AreaSteps';
import { ContactNameStep } from './ContactNameStep';
import { DaysOfWeekAndHoursStep } from './DaysOfWeekAndHoursStep';
import { EducationalInstitutionStep } from './EducationalInstitutionStep';
import { LessonPlaceStep } from './LessonPlaceStep';
import { MinMaxPriceStep } from './MinMaxPriceStep';
import { PhoneStep } from './PhoneStep';
import { PupilCategoryStep } from './PupilCategoryStep';
import { SearchSubjectStep } from './SearchSubjectStep';
import { ShowTeachersNearbyPupilAddressStep } from './ShowTeachersNearbyPupilAddressStep';
import { SubjectAdditionsStep, SubjectDivisionsStep } from './SubjectDetailsSteps';
import {
  DeadlineForExamStep,
  KnowledgeLevelStep,
  PlannedLessonNumberStep,
  StudentCourseStep,
  TravelDistanceOfThePupilStep,
} from './singleChoiceSteps';
import { TeacherSexStep } from './TeacherSexStep';

/** The screen of each step. */
export const stepScreens: { readonly [Name in Step]: ComponentType } = {
  [Step.SearchSubject]: SearchSubjectStep,
  [Step.PupilCategory]: PupilCategoryStep,
  [Step.EducationalInstitution]: EducationalInstitutionStep,
  [Step.StudentCourse]: StudentCourseStep,
  [Step.ContactName]: ContactNameStep,
  [Step.SubjectDivisions]: SubjectDivisionsStep,
  [Step.SubjectAdditions]: SubjectAdditionsStep,
  [Step.DeadlineForExam]: DeadlineForExamStep,
  [Step.PlannedLessonNumber]: PlannedLessonNumberStep,
  [Step.KnowledgeLevel]: KnowledgeLevelStep,
  [Step.LessonPlace]: LessonPlaceStep,
  [Step.Area]: AreaStep,
  [Step.AreaDistrict]: AreaDistrictStep,
  [Step.ShowTeachersNearbyPupilAddress]: ShowTeachersNearbyPupilAddressStep,
  [Step.TravelDistanceOfThePupil]: TravelDistanceOfThePupilStep,
  [Step.TeacherSex]: TeacherSexStep,
  [Step.DaysOfWeeksAndHours]: DaysOfWeekAndHoursStep,
  [Step.MinMaxPrice]: MinMaxPriceStep,
  [Step.Phone]: PhoneStep,
};
