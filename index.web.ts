import { flushSync } from 'react-dom';
import { AppRegistry } from 'react-native';
import { App } from './src/App';
import { name } from './src/app/identity.json';

AppRegistry.registerComponent(name, () => App);

// Drawn right here, not when the browser is next free: the app then asks the server at once for what it needs to start.
flushSync(() => AppRegistry.runApplication(name, { rootTag: document.getElementById('root') }));
