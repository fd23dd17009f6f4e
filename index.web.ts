import { AppRegistry } from 'react-native';
import './src/start';

AppRegistry.runApplication('zivevirAvivezUze', { rootTag: document.getElementById('root') });
