/*
 * Shows the picker of weekdays and hours with its choice kept between presses. A press that
 * carries daysValues updates several days through getUpdatedDays; any other replaces one day, so a
 * press on day 1 leaves day 0 as it was.
 */
import { getUpdatedDay, getUpdatedDays } from '../../src/orderParams';
import type { DaysOfWeeksAndHours } from '../../src/orderParams/constants';
import { DaysOfWeeksAndHoursSelect } from '../../src/widgets';
import { Kept, type States } from '../exhibit';

export const size = { width: 360 };

/**
 * Each key must equal its day's value, since a press looks the day up by dayValue.
 */
const week: DaysOfWeeksAndHours = {
  1: { name: '', value: 1, hours: [17, 18, 19] },
  0: { name: '', value: 0, hours: [10, 11] },
};

export const states: States = {
  'some hours': (
    <Kept from={week}>
      {(hours, change) => (
        <DaysOfWeeksAndHoursSelect
          daysOfWeeksAndHours={hours}
          onSetDaysOfWeeksAndHour={(press) =>
            change(
              'daysValues' in press
                ? getUpdatedDays({ ...press, daysOfWeeksAndHours: hours })
                : { ...hours, [press.dayValue]: getUpdatedDay({ ...press, dayForUpdating: hours[press.dayValue] }) },
            )
          }
        />
      )}
    </Kept>
  ),
};
