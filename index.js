// Puts the page's address right before the router reads it.
import './src/platform/browser/pageUrl';
import 'expo-router/entry';
