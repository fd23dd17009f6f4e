import { mdiAccessPointNetworkOff } from '@mdi/js';
import { useEffect, useState } from 'react';
import { watchConnection } from '../../platform/network';
import { Icon, Text } from '../../ui';
import { Cover } from './Cover';

const MESSAGE = 'Нет подключения к интернету';

/** Covers the app while the device is offline; what lies beneath stays as it is. */
export const NoInternet = () => {
  const [isConnected, setIsConnected] = useState<boolean | null>(null);
  useEffect(() => watchConnection(setIsConnected), []);
  if (isConnected !== false) return null;
  return (
    <Cover name={MESSAGE}>
      <Icon path={mdiAccessPointNetworkOff} />
      <Text fontSize={17} style={{ marginTop: 15 }}>
        {MESSAGE}
      </Text>
    </Cover>
  );
};
