import { mdiMagnify } from '@mdi/js';
import { useCallback, useEffect } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import type { ClientInvite, ClientLessonCourseData } from '../../../api';
import { Screens, useFocusEffect, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { selectClientInvites } from '../../../features/clientLessons/clientInvites';
import {
  getFilteredByTeacherNameLessonCourses,
  selectClientLessonCourses,
} from '../../../features/clientLessons/clientLessonCourses';
import { EmptyView, Input, scrollsUnderFab, Text } from '../../../ui';
import { LoadingOrError, SearchNewTeacherButton } from '../../../widgets';
import { ClientLessonCourse } from './ClientLessonCourse';
import { Invite } from './Invite';

type Item = ClientInvite | ClientLessonCourseData;

const getKey = (item: Item) => String('userContactId' in item ? item.userContactId : item.id);

/** The client's teachers, and those who ask whether he studies with them. */
const ClientLessonCourses = () => {
  const { navigate } = useNavigation();
  const courses = useSelector(selectClientLessonCourses);
  const invites = useSelector(selectClientInvites);
  const { clientLessonCoursesControls } = courses;
  const { clientInvitesControls } = invites;

  const reset = useCallback(() => {
    clientLessonCoursesControls.reset();
    clientInvitesControls.reset();
  }, [clientLessonCoursesControls, clientInvitesControls]);
  // Begins anew each time it is seen, but not before: the list would vanish under the page that covers it.
  useFocusEffect(
    useCallback(() => {
      reset();
      clientLessonCoursesControls.loadLessonCourses();
      clientInvitesControls.loadInvites();
    }, [reset, clientLessonCoursesControls, clientInvitesControls]),
  );
  useEffect(() => reset, [reset]);

  const retry = () => {
    if (invites.errorLoadingInvites) clientInvitesControls.retryLoadInvites();
    if (courses.errorLoadingLessonCourses) clientLessonCoursesControls.retryLoadLessonCourses();
  };
  const openTeacher = ({ teacherId, orderId }: ClientLessonCourseData) =>
    navigate(Screens.TeacherInfo, { id: teacherId, ...(orderId && { orderId }) });
  const openReview = ({ teacherId, orderId }: ClientLessonCourseData) =>
    navigate(Screens.ClientReview, { teacherId, orderId: Number(orderId) });

  const found = getFilteredByTeacherNameLessonCourses(courses.lessonCourses, courses.searchTerm);
  const sections = [
    { key: 'invites', title: 'Новые репетиторы', data: invites.invites as Item[] },
    { key: 'lessonCourses', title: 'Ваши репетиторы', data: found as Item[] },
  ].filter(({ data }) => data.length > 0);
  const isEmpty = courses.isEmpty && invites.isEmpty;
  const isLoading = courses.loadingLessonCourses || invites.loadingInvites;

  return (
    <View style={styles.page}>
      <SectionList
        sections={sections}
        keyExtractor={getKey}
        keyboardShouldPersistTaps="always"
        stickySectionHeadersEnabled={false}
        style={scrollsUnderFab}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          isLoading || isEmpty ? null : (
            <Input
              aria-label="Поиск по имени репетитора"
              placeholder="имя репетитора"
              leftIcon={mdiMagnify}
              value={courses.searchTerm}
              onChangeText={clientLessonCoursesControls.setSearchTerm}
              boxStyle={styles.search}
            />
          )
        }
        renderSectionHeader={({ section: { title } }) =>
          invites.invites.length > 0 ? (
            <Text role="heading" fontStyle="medium" fontSize={18} style={styles.heading}>
              {title}
            </Text>
          ) : null
        }
        renderItem={({ item }) =>
          'userContactId' in item ? (
            <Invite
              invite={item}
              onPressAccept={clientInvitesControls.acceptInvite}
              onPressDecline={clientInvitesControls.declineInvite}
              disabled={!!invites.invitesLoadingMap[item.userContactId]}
            />
          ) : (
            <ClientLessonCourse clientLessonCourse={item} onPress={openTeacher} onPressReview={openReview} />
          )
        }
        ListEmptyComponent={isEmpty ? <EmptyView text="У вас пока нет репетиторов" /> : null}
        ListFooterComponent={
          <>
            {courses.lessonCourses.length > 0 && found.length === 0 && <EmptyView text="Ничего не найдено" />}
            <LoadingOrError
              loading={
                (invites.loadingInvites && !invites.isEmpty) || (courses.loadingLessonCourses && !courses.isEmpty)
              }
              error={!!(invites.errorLoadingInvites || courses.errorLoadingLessonCourses)}
              errorMessage="Ошибка при загрузке репетиторов"
              onRetry={retry}
            />
          </>
        }
        ListFooterComponentStyle={styles.footer}
      />
      <SearchNewTeacherButton appearance="bottom-positioned-fab" text="Новый поиск репетитора" />
    </View>
  );
};

export default ClientLessonCourses;

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { padding: 15, paddingBottom: 70 },
  search: { marginBottom: 15 },
  heading: { marginBottom: 15, marginTop: 10 },
  footer: { justifyContent: 'center', minHeight: 150 },
});
