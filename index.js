// Puts the page's address right before the router reads it.
import './src/platform/browser/pageAddress';
import 'expo-router/entry';
