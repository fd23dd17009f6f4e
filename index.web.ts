import { AppRegistry } from 'react-native';
import { App } from './src/App';

const NAME = 'zivevirAvivezUze';

AppRegistry.registerComponent(NAME, () => App);
AppRegistry.runApplication(NAME, { rootTag: document.getElementById('root') });
