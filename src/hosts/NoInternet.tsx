/*
 * Keeps the latest answer of `watchConnection` in state and draws an opaque notice across its
 * parent when that answer is `false`.
 */
import { mdiAccessPointNetworkOff } from '@mdi/js';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Palette } from '../app/theme';
import { watchConnection } from '../platform/network';
import { Icon, Text } from '../ui';

/** Covers the app while the device is offline; what lies beneath stays as it is. */
export const NoInternet = () => {
  // `null` means nothing has been heard yet; it draws no notice, so the start of the app does not
  // flash one.
  const [isConnected, setIsConnected] = useState<boolean | null>(null);
  // What `watchConnection` returns becomes the effect's cleanup.
  useEffect(() => watchConnection(setIsConnected), []);
  if (isConnected !== false) return null;
  return (
    <View role="alert" style={styles.cover}>
      <Icon path={mdiAccessPointNetworkOff} />
      <Text fontSize={17} style={styles.text}>
        Нет подключения к интернету
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Palette.White(),
    justifyContent: 'center',
  },
  text: { marginTop: 15 },
});
