/*
 * Lays out the teacher's message settings as three questions: which messages, where to, and when.
 * Values come from one selector and go down as plain props, while each change goes back through a
 * setter of the same selector's controls. Nothing is kept here, so a box or a field shows a change
 * only once the store has it.
 */
import { mdiArrowRightCircleOutline } from '@mdi/js';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HELP_URL } from '../../../../app/config';
import { useSelector } from '../../../../app/store';
import { mediaQueries } from '../../../../app/theme';
import { selectMessageSettings } from '../../../../features/settings/settings';
import { linkTo } from '../../../../platform/openUrl';
import { Checkbox, Icon, Notice, Text, Touchable, useMediaQuery } from '../../../../ui';
import { PushCheckbox } from './PushCheckbox';
import { SetTimeRange } from './SetTimeRange';
import { TelegramCheckbox } from './TelegramCheckbox';
import { TimeZoneSelect } from './TimeZoneSelect';

/**
 * The group carries the question as its name, so a screen reader can tell what the checkboxes
 * inside belong to.
 */
const Question = ({ text, children }: { text: string; children: ReactNode }) => (
  <View role="group" aria-label={text}>
    <Text fontStyle="medium" lineHeight={22} style={styles.question}>
      {text}
    </Text>
    {children}
  </View>
);

type FlagProps = { text: string; checked: boolean; onChange: (checked: boolean) => void };

/**
 * Passes on the opposite of the shown value, so the setters receive the new state and need not
 * read the old one.
 */
const Flag = ({ text, checked, onChange }: FlagProps) => (
  <Checkbox checked={checked} onPress={() => onChange(!checked)}>
    {text}
  </Checkbox>
);

/** What the service writes to the teacher, where to and when. */
export const MessagesSettings = () => {
  // Takes the controls out and leaves the values together as `settings`.
  const { controls, ...settings } = useSelector(selectMessageSettings);
  const { desktop } = useMediaQuery(mediaQueries);
  // Two of the destinations are not plain flags. Push may need the phone's permission before its
  // setter is called, and Telegram gets no setter at all, because the subscription is changed in
  // the bot. The store keeps the times of working days and days off under separate names; here
  // each set is mapped to the `send`, `sendFrom` and `sendTo` of a common range, and a setter
  // takes the whole range back, so its three parts change together.
  return (
    <View style={[styles.section, desktop && styles.half]}>
      <Touchable {...linkTo(`${HELP_URL}/notifications`)}>
        <Notice>
          <Text fontSize={15} lineHeight={22} style={styles.hint}>
            Подробно про уведомления здесь
          </Text>
          <Icon path={mdiArrowRightCircleOutline} />
        </Notice>
      </Touchable>
      <Question text="Какие уведомления вы хотели бы получать?">
        <Flag
          text="О подходящих заявках"
          checked={settings.sendSuitableOrderMessages}
          onChange={controls.setSendSuitableOrderMessages}
        />
        <Flag
          text="О новых заявках"
          checked={settings.sendMatchedOrderMessages}
          onChange={controls.setSendMatchedOrderMessages}
        />
        <Flag text="О новостях проекта" checked={settings.sendMailing} onChange={controls.setSendMailing} />
      </Question>
      <Question text="Куда можно отправлять уведомления?">
        <PushCheckbox checked={settings.sendPush} onChange={controls.setSendPush} />
        <Flag text="SMS" checked={settings.sendSMS} onChange={controls.setSendSMS} />
        <Flag text="ВКонтакте" checked={settings.sendMessenger} onChange={controls.setSendMessenger} />
        <Flag text="E-mail" checked={settings.sendEmail} onChange={controls.setSendEmail} />
        <TelegramCheckbox checked={settings.sendTelegram} />
      </Question>
      <Question text="В какое время можно присылать уведомления?">
        <View style={styles.times}>
          <TimeZoneSelect selected={settings.timeZone} onSelect={controls.setTimeZone} />
          <SetTimeRange
            title="В рабочие дни"
            send={settings.sendOnWeekdays}
            sendFrom={settings.sendOnWeekdaysFrom}
            sendTo={settings.sendOnWeekdaysTo}
            onChange={controls.setWeekdaysMessagingTime}
          />
          <SetTimeRange
            title="В выходные дни"
            send={settings.sendOnHolidays}
            sendFrom={settings.sendOnHolidaysFrom}
            sendTo={settings.sendOnHolidaysTo}
            onChange={controls.setHolidaysMessagingTime}
          />
        </View>
      </Question>
    </View>
  );
};

/**
 * `half` limits the width on a desktop and does not force it, so narrower content may take less.
 */
const styles = StyleSheet.create({
  section: { gap: 25 },
  half: { maxWidth: '50%' },
  hint: { flex: 1, alignSelf: 'center' },
  question: { marginBottom: 5 },
  times: { gap: 20, marginTop: 10 },
});
