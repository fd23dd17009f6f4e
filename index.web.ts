import './src/platform/lateStyles';
import { AppRegistry } from 'react-native';
import { App } from './src/App';
import { name } from './src/app/identity.json';

AppRegistry.registerComponent(name, () => App);
AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
