import { Appbar } from 'react-native-paper';

/** Keeps clear of the status bar by itself. */
export const AppbarHeader = Appbar.Header;
