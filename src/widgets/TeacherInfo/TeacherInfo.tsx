import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TeacherFull } from '../../api';
import { mediaQueries } from '../../app/theme';
import { LightButtonWithIcon, ShowView, type StyleSets, useMediaQuery, useScrollToView } from '../../ui';
import { BaseInfoHorizontal } from './BaseInfoHorizontal';
import { getSections, type Section } from './sections';

type TeacherInfoProps = {
  teacher: TeacherFull;
  /** Before the teacher's id in the id by which his video is called. */
  videoIdPrefix?: string;
  /** What can be done with the teacher here. */
  actionButtons?: ReactNode;
  /** The teacher reads his own profile: he can answer the reviews. */
  isMyInfo?: boolean;
  /** Above the teacher's own sections, and first in the menu. */
  firstSection?: Section;
};

/** A teacher's whole profile, as clients see it. */
export const TeacherInfo = ({
  teacher,
  videoIdPrefix,
  actionButtons,
  isMyInfo = false,
  firstSection,
}: TeacherInfoProps) => {
  const { select, xlg, xxlg } = useMediaQuery(mediaQueries);
  const { scrollViewRef, handleScrollViewLayout, scrollToView, showView } = useScrollToView({ offset: 0 });
  const views = useRef(new Map<string, View | null>());
  const sections = [...(firstSection ? [firstSection] : []), ...getSections(teacher, isMyInfo)];
  return (
    <View style={styles.page}>
      <ScrollView
        ref={scrollViewRef}
        onLayout={handleScrollViewLayout}
        contentContainerStyle={[styles.content, select(insets)]}
      >
        <BaseInfoHorizontal teacher={teacher} videoIdPrefix={videoIdPrefix} />
        <ShowView value={showView}>{actionButtons}</ShowView>
        {sections.map(({ label, content }) => (
          <View
            key={label}
            ref={(view) => {
              views.current.set(label, view);
            }}
          >
            {content}
          </View>
        ))}
      </ScrollView>
      {(xlg || xxlg) && (
        <View role="navigation" aria-label="Разделы анкеты" style={styles.menu}>
          {sections.map(({ label, icon }) => (
            <LightButtonWithIcon
              key={label}
              text={label}
              icon={icon}
              onPress={() => scrollToView(views.current.get(label))}
              wrapperStyle={styles.menuItem}
            />
          ))}
        </View>
      )}
    </View>
  );
};

/** Beside the menu of wide windows. */
const insets: StyleSets<ViewStyle> = {
  common: { paddingRight: 15 },
  xlg: { paddingRight: 240 },
  xxlg: { paddingRight: 300 },
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingVertical: 30, paddingLeft: 15 },
  menu: { position: 'absolute', top: 30, right: 0, width: 200 },
  menuItem: { height: 50 },
});
