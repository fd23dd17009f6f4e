/*
 * Draws one chosen district as a card with a remove button and, when asked, two minute inputs for
 * the way from the metro. The card keeps no state: values come in as props, and each edit or
 * removal goes out through a callback. The parent must therefore pass the changed values back for
 * them to show.
 */
import { mdiBus, mdiCloseCircleOutline, mdiWalk } from '@mdi/js';
import { StyleSheet, View } from 'react-native';
import { Palette, uiProperties } from '../../app/theme';
import { Card, FormFieldInvalidMessage, Icon, NumberInput, Text, Touchable } from '../../ui';

type MinutesProps = {
  icon: string;
  name: string;
  value: number;
  onChange: (minutes: number) => void;
  invalid: boolean;
};

/**
 * Built once while the module loads, so it can't use the styles object below, which isn't
 * initialised at that moment. The components can, since they run later.
 */
const unit = (
  <Text appearance="secondary" style={{ marginRight: uiProperties.inputHorizontalIndent }}>
    мин
  </Text>
);

/**
 * The rest of the props, value, onChange and invalid, go to NumberInput as they are.
 */
const MinutesInput = ({ icon, name, ...field }: MinutesProps) => (
  <View style={styles.minutes}>
    <NumberInput
      {...field}
      aria-label={name}
      type="integer"
      appearance="light"
      placeholder="время"
      leftIcon={icon}
      rightComponent={unit}
    />
  </View>
);

type StationItemProps = {
  name: string;
  onRemove: () => void;
  showTimeToMetro: boolean;
  walkTime: number;
  onChangeWalkTime: (minutes: number) => void;
  transportTime: number;
  onChangeTransportTime: (minutes: number) => void;
  /**
   * Any text here marks both inputs as invalid and stands once below them. An empty string counts
   * as no error, and without showTimeToMetro nothing of it is seen.
   */
  invalidMessage?: string;
};

/** A chosen district, and how far its metro station is. */
export const StationItem = ({
  name,
  onRemove,
  showTimeToMetro,
  walkTime,
  onChangeWalkTime,
  transportTime,
  onChangeTransportTime,
  invalidMessage,
}: StationItemProps) => (
  <Card>
    <View style={styles.heading}>
      <Text fontStyle="medium" fontSize={17} style={styles.name}>
        {name}
      </Text>
      <Touchable aria-label={`Убрать: ${name}`} hitSlop={10} onPress={onRemove}>
        <Icon path={mdiCloseCircleOutline} color={Palette.Primary()} />
      </Touchable>
    </View>
    {showTimeToMetro && (
      <>
        <Text appearance="secondary" style={styles.caption}>
          От метро (пешком / на транспорте)
        </Text>
        <View style={styles.times}>
          <MinutesInput
            icon={mdiWalk}
            name={`${name}: минут пешком`}
            value={walkTime}
            onChange={onChangeWalkTime}
            invalid={Boolean(invalidMessage)}
          />
          <MinutesInput
            icon={mdiBus}
            name={`${name}: минут на транспорте`}
            value={transportTime}
            onChange={onChangeTransportTime}
            invalid={Boolean(invalidMessage)}
          />
        </View>
        <FormFieldInvalidMessage>{invalidMessage}</FormFieldInvalidMessage>
      </>
    )}
  </Card>
);

/**
 * The name takes the free width, which keeps the remove icon at the right edge. Two inputs of 120
 * with the gap of 10 need 250 in a row; in a narrower card the second one wraps below.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  name: { flex: 1 },
  caption: { marginTop: 10, marginBottom: 5 },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  minutes: { flexGrow: 1, flexBasis: 120 },
});
