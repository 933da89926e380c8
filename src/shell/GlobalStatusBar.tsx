import { StatusBar } from 'expo-status-bar';

import { selectStatusBarStyle } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';

import { useNetworkConnection } from './network/useNetworkConnection';

export function GlobalStatusBar() {
  const style = useAppSelector(selectStatusBarStyle);
  useNetworkConnection();
  return <StatusBar style={style || 'dark'} />;
}
