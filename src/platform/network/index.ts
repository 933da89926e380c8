import NetInfo from '@react-native-community/netinfo';

/**
 * Reports the connection and what changes it; an unknown state counts as offline. The system tells of itself more often,
 * with each look whether the internet is within reach: that is news only once it is again.
 */
export function watchConnection(onChange: (isConnected: boolean) => void): () => void {
  let last: { isConnected: boolean; isReachable: boolean } | undefined;
  return NetInfo.addEventListener((state) => {
    const isConnected = state.isConnected === true;
    const isReachable = state.isInternetReachable !== false;
    const isWithinReachAgain = isReachable && last?.isReachable === false;
    const isNews = isConnected !== last?.isConnected || (isConnected && isWithinReachAgain);
    last = { isConnected, isReachable };
    if (isNews) onChange(isConnected);
  });
}
