import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { mediaQueries } from '../../../../app/theme';
import { Hours } from '../../../../enums';
import { Button, CheckboxButton, Modal, ModalBody, type StyleSets, Text, useMediaQuery } from '../../../../ui';

/** The hours that start within a day. */
export const ALL_HOURS: readonly number[] = Array.from({ length: Hours.TWENTY_FOUR }, (_, hour) => hour);
const OFFERED_HOURS = ALL_HOURS.slice(Hours.SEVEN);

type HoursSelectProps = { initialHours: readonly number[]; onSave: (hours: readonly number[]) => void };

const HoursSelect = ({ initialHours, onSave }: HoursSelectProps) => {
  // "At any time" is all hours: to narrow it, one would first have to take off each of them.
  const [chosen, setChosen] = useState(initialHours.length === ALL_HOURS.length ? [] : initialHours);
  const buttonStyle = useMediaQuery(mediaQueries).select(buttonStyles);
  return (
    <View>
      <View style={styles.hours}>
        {OFFERED_HOURS.map((hour) => {
          const checked = chosen.includes(hour);
          return (
            <CheckboxButton
              key={hour}
              text={`${String(hour).padStart(2, '0')}:00`}
              checked={checked}
              onPress={() => setChosen(checked ? chosen.filter((other) => other !== hour) : [...chosen, hour])}
              style={styles.hour}
            />
          );
        })}
      </View>
      <View style={styles.buttons}>
        <Button appearance="light" onPress={() => onSave(ALL_HOURS)} style={buttonStyle}>
          <Text>В любое время</Text>
        </Button>
        <Button
          disabled={!chosen.length}
          onPress={() => onSave([...chosen].sort((one, other) => one - other))}
          style={buttonStyle}
        >
          <Text>Выбрать</Text>
        </Button>
      </View>
    </View>
  );
};

type HoursModalProps = HoursSelectProps & { visible: boolean; onClose: () => void };

/** The hours of one day at which lessons suit the client. */
export const HoursModal = ({ visible, onClose, ...select }: HoursModalProps) => (
  <Modal visible={visible} onRequestClose={onClose}>
    <ModalBody
      scrollable
      headingTitle="Во сколько удобно?"
      onRequestClose={onClose}
      style={useMediaQuery(mediaQueries).select(cardStyles)}
    >
      <HoursSelect {...select} />
    </ModalBody>
  </Modal>
);

const cardStyles: StyleSets<ViewStyle> = { mobile: { flexGrow: 1 }, desktop: { width: 580 } };

const buttonStyles: StyleSets<ViewStyle> = { mobile: { width: '100%' }, desktop: { width: '48%' } };

const styles = StyleSheet.create({
  hours: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  hour: { width: 100 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10, marginTop: 30 },
});
