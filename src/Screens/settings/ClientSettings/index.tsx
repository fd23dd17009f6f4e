/*
 * Shows the account settings alone in a padded scroll view, once LoadedSettings has the data for
 * them.
 */
import { ScrollView } from 'react-native';
import { AccountSettings } from '../AccountSettings';
import { LoadedSettings } from '../LoadedSettings';

const ClientSettings = () => (
  <LoadedSettings>
    <ScrollView contentContainerStyle={{ padding: 15 }}>
      <AccountSettings />
    </ScrollView>
  </LoadedSettings>
);

export default ClientSettings;
