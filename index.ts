import 'expo';
import './src/start';
