import { mdiClockOutline } from '@mdi/js';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import type { DayOfWeek } from '../../../../enums';
import { Step } from '../../../../features/clientOrders/createOrder';
import { getHoursRangeString } from '../../../../orderParams';
import { DAYS_OF_WEEKS_NAMES_MAP, WEEK_FROM_MONDAY } from '../../../../orderParams/constants';
import { Checkbox, LightButtonWithIcon, type StyleSets, useMediaQuery } from '../../../../ui';
import { ALL_HOURS, HoursModal } from './HoursModal';
import { StepScreen } from './StepScreen';

/** The days that suit the client, each with its hours. */
export const DaysOfWeekAndHoursStep = () => {
  const { week, setHours } = useSelector(({ createOrder }) => ({
    week: createOrder.state.orderParamsAdditionalPropertiesObject.daysOfWeeksAndHours.value,
    setHours: createOrder.daysOfWeeksAndHoursControls.setDaysOfWeeksAndHours,
  }));
  const [editedDay, setEditedDay] = useState<DayOfWeek | null>(null);
  const place = useMediaQuery(mediaQueries).select(places);

  const getHours = (day: DayOfWeek) => week[day]?.hours ?? [];
  const set = (value: DayOfWeek, hours: readonly number[]) =>
    setHours({ day: { value, name: DAYS_OF_WEEKS_NAMES_MAP[value] }, hours });
  const close = () => setEditedDay(null);

  return (
    <StepScreen
      step={Step.DaysOfWeeksAndHours}
      heading="Когда удобно заниматься?"
      subheading="Чем больше вариантов вы выберете, тем больше репетиторов вам подойдет."
    >
      <View style={place}>
        {WEEK_FROM_MONDAY.map((day) => {
          const name = DAYS_OF_WEEKS_NAMES_MAP[day];
          const hours = getHours(day);
          const checked = hours.length > 0;
          const hoursText = getHoursRangeString(hours);
          return (
            <View key={day}>
              <Checkbox checked={checked} onPress={() => set(day, checked ? [] : ALL_HOURS)}>
                {name}
              </Checkbox>
              {checked && (
                <LightButtonWithIcon
                  icon={mdiClockOutline}
                  text={hoursText}
                  aria-label={`${name}: ${hoursText}`}
                  onPress={() => setEditedDay(day)}
                  wrapperStyle={styles.hours}
                />
              )}
            </View>
          );
        })}
      </View>
      <HoursModal
        visible={editedDay !== null}
        initialHours={editedDay === null ? [] : getHours(editedDay)}
        onClose={close}
        onSave={(hours) => {
          if (editedDay !== null) set(editedDay, hours);
          close();
        }}
      />
    </StepScreen>
  );
};

const places: StyleSets<ViewStyle> = { desktop: { maxWidth: '65%' } };

// Below the day's name, not below its box.
const styles = StyleSheet.create({ hours: { marginLeft: 43 } });
