import { AppRegistry, Text } from 'react-native';

const App = () => <Text>Скоро</Text>;
AppRegistry.registerComponent('zivevirAvivezUze', () => App);
