import NetInfo from '@react-native-community/netinfo';

/**
 * Reports the connection and every change of it; an unknown state counts as offline. The system tells of itself more
 * often, with each look whether the internet is within reach: only what that changes is news.
 */
export function watchConnection(onChange: (isConnected: boolean) => void): () => void {
  let last: string | undefined;
  return NetInfo.addEventListener(({ isConnected, isInternetReachable }) => {
    const network = isInternetReachable === false ? 'without internet' : 'with internet';
    const state = isConnected ? network : 'none';
    if (state !== last) onChange(isConnected === true);
    last = state;
  });
}
