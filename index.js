// Corrects the page's URL before the router reads it.
import './src/platform/browser/pageUrl';
import 'expo-router/entry';
