import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { mediaQueries, Palette } from '../../app/theme';
import { Fab, FabIcon, Icon, Text, useMediaQuery } from '../../ui';

type FilterButtonProps = {
  text: string;
  icon: string;
  onPress: () => void;
  /** Something small that the button carries, in a place of its own. */
  children?: ReactNode;
};

/** Floats over a list and opens its filter. It has room for its text on wide windows only. */
export const FilterButton = ({ text, icon, onPress, children }: FilterButtonProps) => {
  const { desktop } = useMediaQuery(mediaQueries);
  if (!desktop) {
    return (
      <Fab aria-label={text} onPress={onPress}>
        <FabIcon path={icon} />
        {children}
      </Fab>
    );
  }
  return (
    <Fab position={styles.place} onPress={onPress} style={styles.wide}>
      <Icon path={icon} color={Palette.White()} />
      <Text color={Palette.White()}>{text}</Text>
      {children}
    </Fab>
  );
};

const WIDTH = 200;

const styles = StyleSheet.create({
  place: { bottom: 25, left: '50%', marginLeft: -WIDTH / 2 },
  wide: { gap: 10, height: 45, width: WIDTH },
});
