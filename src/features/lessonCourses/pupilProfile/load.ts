import { getLessonCourseFullMW, getLessonsByIdsMW, getTinyLessonsMW, type Lesson, type TinyLesson } from '../../../api';
import { AppEvents, emit, TeacherLessonCoursesEvents } from '../../../app/events';
import { createLatest, onlyNewest } from '../../../app/latest';
import { createRenewal } from '../../../app/renewal';
import type { SetState } from '../../../app/store';
import { isMissingRecord, quietly } from '../../../services';
import { getInitialLessonIndex, getLessonStart, getLessonsAround, sortLessons } from './lessons';
import type { Notes } from './notes';
import type { CourseRecords } from './records';
import { type GetProfile, type PupilProfileState, pupilProfileInitialState } from './state';

type Pager = Pick<PupilProfileState, 'tinyLessons' | 'initialLessonIndex'>;

const toMap = (lessons: readonly Lesson[]) => new Map(lessons.map((lesson) => [lesson.id, lesson]));

/** Loads a pupil with his lessons, and follows what happens to them elsewhere. */
export const createLoad = (
  getState: GetProfile,
  setState: SetState<PupilProfileState>,
  records: CourseRecords,
  notes: Notes,
) => {
  const courseWork = createLatest();
  const cardsWork = createLatest();
  const byNewest = onlyNewest();
  /** Of the lesson in view. */
  let lessonIndex = 0;

  const loadCards = async (index: number) => {
    lessonIndex = index;
    const ids = getLessonsAround(getState().tinyLessons, index).map(({ id }) => id);
    if (!ids.length) return;
    const isCurrent = cardsWork.start();
    setState({ loadingError: false });
    try {
      const lessons = await getLessonsByIdsMW({ ids });
      if (isCurrent()) setState({ displayedLessons: toMap(lessons) });
    } catch (error) {
      if (isCurrent()) setState({ loadingError: true });
      emit(AppEvents.LOG_ERROR, error);
    }
  };

  /**
   * The cards are loaded when the pager on the screen reports the lesson in view. It does so when it is drawn anew, which
   * another number of lessons or another start causes. Otherwise it stays as it is, and its cards are loaded from here.
   */
  const show = (pager: Pager, rest: Partial<PupilProfileState>) => {
    const before = getState();
    const isSamePager =
      before.tinyLessons.length === pager.tinyLessons.length && before.initialLessonIndex === pager.initialLessonIndex;
    cardsWork.cancel();
    setState({ ...rest, ...pager });
    if (isSamePager) loadCards(lessonIndex);
  };

  const load = async (id: number, startAt = getInitialLessonIndex) => {
    const isCurrent = courseWork.start();
    try {
      await notes.waitForSave(id);
      const [loaded, lessons] = await Promise.all([
        getLessonCourseFullMW({ lessonCourseId: id }),
        getTinyLessonsMW({ lessonCourseId: id }),
      ]);
      const held = records.isShown(id) ? getState().lessonCourse : undefined;
      // What the teacher writes here may have been saved since the server was asked.
      const { teacherComments, teacherNotes } = held ?? loaded;
      const lessonCourse = { ...loaded, teacherComments, teacherNotes };
      records.keep(lessonCourse);
      if (isCurrent()) {
        const tinyLessons = sortLessons(lessons);
        const texts = held ? {} : notes.getTexts(lessonCourse);
        show(
          { tinyLessons, initialLessonIndex: startAt(tinyLessons) },
          { lessonCourse, ...texts, lessonCourseRequest: false, loadingError: false },
        );
      }
      return lessonCourse;
    } catch (error) {
      const isMissing = isMissingRecord(error);
      if (isCurrent()) setState({ lessonCourseRequest: false, loadingError: true, isMissing });
      emit(AppEvents.LOG_ERROR, error);
      return undefined;
    }
  };

  /** After a change that may have changed other lessons and the sums of the course, too. */
  const reload = async (startAt?: (lessons: readonly TinyLesson[]) => number) => {
    const { lessonCourse } = getState();
    const loaded = lessonCourse && (await load(lessonCourse.id, startAt));
    if (loaded) emit(TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE, loaded);
  };

  /** The pupil as he is now, with the cards around the one in view. */
  const readAnew = async (lessonCourseId: number) => {
    const [course, lessons] = await quietly(() =>
      Promise.all([getLessonCourseFullMW({ lessonCourseId }), getTinyLessonsMW({ lessonCourseId })]),
    );
    const tinyLessons = sortLessons(lessons);
    const inView = getState().tinyLessons[lessonIndex]?.id;
    const place = tinyLessons.findIndex(({ id }) => id === inView);
    const index = place < 0 ? getInitialLessonIndex(tinyLessons) : place;
    const ids = getLessonsAround(tinyLessons, index).map(({ id }) => id);
    const cards = ids.length ? await quietly(() => getLessonsByIdsMW({ ids })) : [];
    return { course, tinyLessons, index, cards };
  };

  /** What is being typed stays, and so does the card in view. */
  const renewal = createRenewal<Awaited<ReturnType<typeof readAnew>>>(({ course, tinyLessons, index, cards }) => {
    const held = getState();
    const isInPlace = index === lessonIndex && tinyLessons.length === held.tinyLessons.length;
    records.keep(course);
    setState({
      lessonCourse: course,
      ...(held.lessonCourse ? notes.getNews(held.lessonCourse, course) : notes.getTexts(course)),
      tinyLessons,
      initialLessonIndex: isInPlace ? held.initialLessonIndex : index,
      displayedLessons: toMap(cards),
      lessonCourseRequest: false,
      loadingError: false,
      isMissing: false,
    });
    emit(TeacherLessonCoursesEvents.CHANGE_LESSON_COURSE, course);
  });

  const reset = () => {
    notes.save();
    renewal.stop();
    courseWork.cancel();
    cardsWork.cancel();
    lessonIndex = 0;
    setState(pupilProfileInitialState);
  };

  return {
    /** Loads a pupil; the returned clean-up saves the notes that still wait, and forgets him. */
    initialize: (id: number) => {
      notes.save();
      setState(pupilProfileInitialState);
      load(id);
      renewal.start(() => readAnew(id));
      return byNewest(reset);
    },

    /** After a failed load of the pupil or of his lessons. */
    retry: (id: number) => {
      setState({ loadingError: false, lessonCourseRequest: !getState().lessonCourse });
      return load(id);
    },

    handleLessonIndexChange: loadCards,

    /** After a change of more than this course's record: a lesson was created or deleted, or all that were to come went. */
    reload: () => reload(),

    /** Follows a lesson that was saved in the lesson editor, to wherever it has been moved. */
    editLesson: async (lesson: Lesson) => {
      const { tinyLessons, displayedLessons } = getState();
      if (!tinyLessons.some(({ id }) => id === lesson.id)) {
        console.warn(`Нет урока с id ${lesson.id}`);
        return;
      }
      const edited = { id: lesson.id, dateFrom: getLessonStart(lesson) };
      const moved = sortLessons(tinyLessons.map((one) => (one.id === lesson.id ? edited : one)));
      const getIndex = (lessons: readonly TinyLesson[]) =>
        Math.max(
          lessons.findIndex(({ id }) => id === lesson.id),
          0,
        );
      setState({
        tinyLessons: moved,
        initialLessonIndex: getIndex(moved),
        displayedLessons: new Map(displayedLessons).set(lesson.id, lesson),
      });
      await reload(getIndex);
    },
  };
};
