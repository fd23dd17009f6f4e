import { mdiCalendarAccountOutline, mdiCalendarPlusOutline, mdiPlus } from '@mdi/js';
import { useEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { Screens, useNavigation } from '../../../app/navigation';
import { useSelector } from '../../../app/store';
import { useClock } from '../../../app/useClock';
import { toDayText } from '../../../app/utils';
import { selectSchedule } from '../../../features/schedule/schedule';
import { FabMenu, Spinner, Swiper, type SwiperHandle } from '../../../ui';
import { LoadState } from './LoadState';
import { TimeTable } from './TimeTable';
import { createSharedScroll, SharedScroll } from './TimeTable/sharedScroll';
import { TimeTableControls } from './TimeTableControls';

const HOUR_HEIGHT = 70;

const sameText = (text: string) => text;
const drawPage = (pageDate: string) => <TimeTable pageDate={pageDate} cellHeight={HOUR_HEIGHT} />;

/** The teacher's lessons and affairs, week by week or day by day. */
const Schedule = () => {
  const { navigate } = useNavigation();
  const { timetableMode, initialized, initialIndex, pageDates, controls } = useSelector(selectSchedule);
  const pager = useRef<SwiperHandle>(null);
  const scroll = useMemo(() => createSharedScroll(HOUR_HEIGHT), []);
  useEffect(() => controls.initialize(), [controls]);

  const today = useClock(toDayText);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another day has begun
  useEffect(() => controls.markToday(), [today, controls]);

  if (!initialized) return <Spinner style={{ flex: 1 }} />;
  const [firstDate] = pageDates;
  return (
    <View style={{ flex: 1 }}>
      <TimeTableControls
        onPressPrev={() => pager.current?.swipeToPrev()}
        onPressNext={() => pager.current?.swipeToNext()}
        onPressSearch={() => navigate(Screens.SearchScheduleDate)}
      />
      <SharedScroll value={scroll}>
        {firstDate && (
          <Swiper
            key={[timetableMode, firstDate, initialIndex].join()}
            ref={pager}
            aria-label="Расписание"
            items={pageDates}
            keyExtractor={sameText}
            renderItem={drawPage}
            initialIndex={initialIndex}
            onIndexChange={controls.handlePageChange}
          />
        )}
      </SharedScroll>
      <LoadState />
      <FabMenu
        aria-label="Добавить"
        icon={mdiPlus}
        actions={[
          {
            title: 'Добавить занятие',
            icon: mdiCalendarAccountOutline,
            onPress: () => navigate(Screens.EditLesson, {}),
          },
          {
            title: 'Добавить дело/событие',
            icon: mdiCalendarPlusOutline,
            onPress: () => navigate(Screens.EditEvent, {}),
          },
        ]}
      />
    </View>
  );
};

export default Schedule;
