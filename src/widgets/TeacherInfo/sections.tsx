/*
 * Turns a teacher into the list of sections that have something to show. Each entry joins a menu
 * label and icon with ready content, so page and menu can be drawn from one list and stay in step.
 * Entries are first written out in full with an isShown flag, then filtered by it.
 */
import {
  mdiAccountDetailsOutline,
  mdiBookOpenBlankVariantOutline,
  mdiChatOutline,
  mdiFileCertificateOutline,
  mdiMapMarkerOutline,
  mdiSchoolOutline,
} from '@mdi/js';
import type { ReactNode } from 'react';
import type { TeacherFull } from '../../api';
import { Certificates } from './Certificates';
import { ClientReviews } from './ClientReviews';
import { Educations } from './Educations';
import { Information, toInformationHtml } from './Information';
import { TeachingPlaces } from './TeachingPlaces';
import { TeachingSubjects } from './TeachingSubjects';

export type Section = {
  /** In the menu of wide windows. */
  label: string;
  icon: string;
  content: ReactNode;
};

/**
 * A missing list counts as an empty one.
 */
const hasAny = (list: readonly unknown[] | undefined) => !!list && list.length > 0;

/** What there is to tell of a teacher, in the order in which it is told. */
export const getSections = (teacher: TeacherFull, isMyInfo: boolean): Section[] => {
  const { information, teachingSubjects, lessonDuration, educations, clientReviews, teachingPlaces, certificates } =
    teacher;
  // The order here is the order on the page. Emptiness is tested here although some sections also
  // return null themselves, because their label would otherwise remain in the menu. Labels must
  // differ, since TeacherInfo uses them as keys and to find the view to scroll to. Content is
  // created for hidden entries too, but as mere elements: their components don't run unless
  // rendered.
  const sections: (Section & { isShown: boolean })[] = [
    {
      label: 'О репетиторе',
      icon: mdiAccountDetailsOutline,
      isShown: !!toInformationHtml(information),
      // A changed text is measured anew.
      content: <Information key={information} information={information} />,
    },
    {
      label: 'Предметы',
      icon: mdiBookOpenBlankVariantOutline,
      isShown: hasAny(teachingSubjects),
      content: <TeachingSubjects teachingSubjects={teachingSubjects} lessonDuration={lessonDuration} />,
    },
    {
      label: 'Образование',
      icon: mdiSchoolOutline,
      isShown: hasAny(educations),
      content: <Educations educations={educations} />,
    },
    {
      label: 'Отзывы',
      icon: mdiChatOutline,
      isShown: hasAny(clientReviews),
      content: <ClientReviews clientReviews={clientReviews} isMyInfo={isMyInfo} />,
    },
    {
      label: 'Адреса',
      icon: mdiMapMarkerOutline,
      isShown: hasAny(teachingPlaces),
      content: <TeachingPlaces teachingPlaces={teachingPlaces} />,
    },
    {
      label: 'Дипломы',
      icon: mdiFileCertificateOutline,
      isShown: hasAny(certificates),
      content: <Certificates certificates={certificates} />,
    },
  ];
  return sections.filter(({ isShown }) => isShown);
};
