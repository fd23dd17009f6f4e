import type { Dayjs } from 'dayjs';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayjs } from '../../../app/dates';
import { useSelector } from '../../../app/store';
import {
  calcSumOfDateAndTime,
  getEndFromDayStart,
  getMillisecondsFromDayStart,
  readDay,
  toDayText,
  writeDay,
} from '../../../app/utils';
import { type LessonTime, selectEditLesson, toShownEnd } from '../../../features/schedule/editLesson';
import { Checkbox, DateTimePicker, DateTimePickerDisplayType } from '../../../ui';
import { EventDateTimeSelect } from '../../../widgets/EventDateTimeSelect';
import { Block } from './Block';
import { moveToDay, toggleWeekly } from './weekly';

const toMoment = (timeOfDay: number) => dayjs(calcSumOfDateAndTime(toDayText(dayjs()), timeOfDay));

type WeeklyProps = { time: LessonTime; onChange: (time: LessonTime) => void };

const Weekly = ({ time, onChange }: WeeklyProps) => {
  const { date, isRegular, regularTill } = time;
  const day = date ? readDay(date) : undefined;
  return (
    <View style={styles.weekly}>
      <Checkbox checked={isRegular} disabled={!day} onPress={() => onChange(toggleWeekly(time))}>
        Повторять еженедельно до
      </Checkbox>
      <DateTimePicker
        label="Последний день"
        disabled={!isRegular || !day}
        displayType={DateTimePickerDisplayType.CalendarAndroid}
        value={regularTill ? readDay(regularTill) : undefined}
        minimum={day}
        maximum={day?.add(1, 'year')}
        onChange={(last) => onChange({ ...time, regularTill: writeDay(last) })}
      />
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
        timeFrom={toMoment(timeFrom)}
        timeTo={toMoment(timeTo)}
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

const styles = StyleSheet.create({ weekly: { gap: 5 } });
