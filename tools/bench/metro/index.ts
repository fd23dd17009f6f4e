// Lets the page load parts of its script later, which this bundler leaves to the app's entry.
import 'expo/src/async-require';
import '../../../index.web';
