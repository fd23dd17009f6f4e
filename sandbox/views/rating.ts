/*
 * Scores a teacher on profile, reviews and documents, each as a share from 0 upwards that
 * component turns into a value and a three-step status. The values are added up and multiplied by
 * the two coefficients. Three full shares give 30, so the total is 33 without reports and 31.35
 * with them.
 */
import type { TeacherRatingComponent, TeacherRatingData } from '../../src/api/records';
import { DocumentVerificationStatus } from '../../src/enums';
import { profileVerdict } from '../rules/profileVerdict';
import type { Teacher, World } from '../world';
import { gradeOf, publishedReviews } from './teachers';

const MOST = 10;

/**
 * A share of 0.5 gives status 1 and value 5. The bounds belong to the upper step: 0.4 is already 1
 * and 0.8 already 2.
 */
const component = (name: string, description: string, share: number): TeacherRatingComponent => ({
  name,
  description,
  status: share < 0.4 ? 0 : share < 0.8 ? 1 : 2,
  value: share * MOST,
});

/**
 * An empty list would give NaN, so callers must pass at least one part; both calls here have fixed
 * entries.
 */
const shareOf = (parts: unknown[]) => parts.filter(Boolean).length / parts.length;

/** Points for what the profile holds, times what the teacher's reports are worth. */
export const toRating = (world: World, teacher: Teacher): TeacherRatingData => {
  const { profile, video, personVerification, statusVerification, diplomaVerifications } = teacher;
  const isApproved = (status?: DocumentVerificationStatus) => status === DocumentVerificationStatus.Approved;
  const { photo, ...sections } = profileVerdict(world, teacher).groups;
  // With no reviews the divisor becomes 1 and the share 0 instead of NaN. An average grade of 4.5
  // gives 0.9.
  const reviews = publishedReviews(world, teacher);
  const components = [
    component(
      'Анкета',
      'Заполните все разделы, добавьте <a href="/teacher/videopresentation">видеопрезентацию</a> и дипломы',
      shareOf([
        photo?.valid,
        ...Object.values(sections).map((section) => section?.valid),
        video,
        profile.certificates.length,
      ]),
    ),
    component(
      'Отзывы',
      'Средняя оценка учеников',
      reviews.reduce((sum, one) => sum + gradeOf(one), 0) / (reviews.length || 1) / 5,
    ),
    component(
      'Документы',
      'Подтвердите личность, статус и образование',
      shareOf([personVerification, statusVerification, ...Object.values(diplomaVerifications)].map(isApproved)),
    ),
  ];
  const coef = 1.1;
  const hasReports = world.reports.some(({ teacherId }) => teacherId === teacher.id);
  // Null tells the reader that there is no such coefficient; the total then uses 1.
  const reportsCoef = hasReports ? 0.95 : null;
  return {
    totalRating: components.reduce((sum, { value }) => sum + value, 0) * coef * (reportsCoef ?? 1),
    topValue: 30,
    goodValue: 21,
    mediumValue: 10,
    components,
    coef,
    coefDescription: 'Растет с каждой принятой заявкой',
    reportsCoef,
    reportsCoefDescription: hasReports ? 'Отправляйте отчеты вовремя' : '',
  };
};
