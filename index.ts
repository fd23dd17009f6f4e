import 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/App';
import { handleMessagesInBackground } from './src/features/session/push/background';

handleMessagesInBackground();
AppRegistry.registerComponent('zivevirAvivezUze', () => App);
