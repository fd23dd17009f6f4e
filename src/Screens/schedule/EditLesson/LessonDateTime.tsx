import type { Dayjs } from 'dayjs';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '../../../app/store';
import { mediaQueries } from '../../../app/theme';
import { getEndFromDayStart, getMillisecondsFromDayStart, readDay, toMomentToday, writeDay } from '../../../app/utils';
import { type LessonTime, selectEditLesson, toShownEnd } from '../../../features/schedule/editLesson';
import { Checkbox, DateTimePicker, DateTimePickerDisplayType, useMediaQuery } from '../../../ui';
import { EventDateTimeSelect } from '../../../widgets/EventDateTimeSelect';
import { Block } from './Block';
import { moveToDay, toggleWeekly } from './weekly';

type WeeklyProps = { time: LessonTime; onChange: (time: LessonTime) => void };

const Weekly = ({ time, onChange }: WeeklyProps) => {
  const { date, isRegular, regularTill } = time;
  const { desktop } = useMediaQuery(mediaQueries);
  const day = date ? readDay(date) : undefined;
  return (
    <View style={desktop ? styles.row : styles.column}>
      <View style={desktop && styles.half}>
        <Checkbox checked={isRegular} disabled={!day} onPress={() => onChange(toggleWeekly(time))}>
          Повторять еженедельно до
        </Checkbox>
      </View>
      <View style={desktop && styles.half}>
        <DateTimePicker
          aria-label="Повторять до"
          disabled={!isRegular || !day}
          displayType={DateTimePickerDisplayType.CalendarAndroid}
          value={regularTill ? readDay(regularTill) : undefined}
          minimum={day}
          maximum={day?.add(1, 'year')}
          onChange={(last) => onChange({ ...time, regularTill: writeDay(last) })}
        />
      </View>
    </View>
  );
};

/** When the lesson is, and for a new one whether it repeats. */
export const LessonDateTime = ({ ref }: { ref: Ref<View> }) => {
  const { lesson, lessonTime, validity, controls } = useSelector(selectEditLesson);
  if (!lessonTime) return null;
  const { date, timeFrom, timeTo } = lessonTime;
  const change = (part: Partial<LessonTime>) => controls.setLessonTime({ ...lessonTime, ...part });
  const atMinute = (time: Dayjs) => time.startOf('minute');
  return (
    <Block ref={ref} title="Дата и время">
      <EventDateTimeSelect
        date={date ? readDay(date) : undefined}
        timeFrom={toMomentToday(timeFrom)}
        timeTo={toMomentToday(timeTo)}
        onDateChange={(day) => controls.setLessonTime(moveToDay(lessonTime, day))}
        onTimeFromChange={(time) => change({ timeFrom: getMillisecondsFromDayStart(atMinute(time)) })}
        onTimeToChange={(time) => change({ timeTo: toShownEnd(getEndFromDayStart(atMinute(time))) })}
        dateInvalidMessage={validity.date}
        timeInvalidMessage={validity.time}
      />
      {lesson?.id === undefined && <Weekly time={lessonTime} onChange={controls.setLessonTime} />}
    </Block>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  column: { gap: 5 },
  half: { flex: 1 },
});
