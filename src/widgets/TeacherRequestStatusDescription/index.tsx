/*
 * Shows where a request stands as an icon with a text in the same row, both picked from one table
 * by the request's status. A request that the client has viewed gets a second line with the date
 * of viewing, worded relative to the current time that `useClock` hands to its callback. The
 * component keeps no state of its own and draws just what the `request` prop says.
 */
import { mdiCancel, mdiCheckCircle, mdiClockOutline, mdiEyeCheckOutline } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import type { TeacherRequest } from '../../api';
import { Palette } from '../../app/theme';
import { useClock } from '../../app/useClock';
import { TeacherRequestStatus } from '../../enums';
import { getTodayRelativeDate } from '../../orderParams';
import { Icon, Text } from '../../ui';

const { NotSet, InProcess, Accepted, Rejected, ViewedByClient } = TeacherRequestStatus;

/**
 * Stands both for `NotSet` and for a status that has no entry in `STATUSES`.
 */
const UNKNOWN = { text: 'статус запроса не установлен', icon: mdiClockOutline, color: Palette.Primary() };

const STATUSES = {
  [NotSet]: UNKNOWN,
  [InProcess]: { text: 'запрос отправлен клиенту', icon: mdiClockOutline, color: Palette.Primary() },
  [Accepted]: { text: 'запрос принят', icon: mdiCheckCircle, color: Palette.Success() },
  [Rejected]: { text: 'запрос отклонен', icon: mdiCancel, color: Palette.Danger() },
  [ViewedByClient]: { text: 'запрос просмотрен клиентом', icon: mdiEyeCheckOutline, color: Palette.Primary() },
};

type StatusProps = { request: Pick<TeacherRequest, 'status' | 'clientViewedDate'> };

/** What the client has done about a teacher's request. */
export const TeacherRequestStatusDescription = ({ request: { status, clientViewedDate } }: StatusProps) => {
  // The fallback keeps the destructuring from throwing when the data holds a status that the table
  // has no key for.
  const { text, icon, color } = STATUSES[status] ?? UNKNOWN;
  // The hook runs whatever the status is, since hooks must be called in the same order at each
  // render. Without a date it gives an empty string, and that hides the second line even for
  // `ViewedByClient`.
  const viewed = useClock((now) => (clientViewedDate ? getTodayRelativeDate(clientViewedDate, now) : ''));
  return (
    <View>
      <View style={styles.row}>
        <Icon path={icon} color={color} />
        <Text fontSize={15} fontStyle="medium" style={styles.text}>
          {text}
        </Text>
      </View>
      {status === ViewedByClient && !!viewed && (
        <Text appearance="secondary" fontSize={14} style={styles.date}>
          {viewed}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 5 },
  text: { flexShrink: 1 },
  date: { marginLeft: 29 },
});
