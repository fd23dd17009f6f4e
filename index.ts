import 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/App';
import { name } from './src/app/identity.json';
import { handleMessagesInBackground } from './src/features/session/push/background';

handleMessagesInBackground();
AppRegistry.registerComponent(name, () => App);
