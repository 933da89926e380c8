import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useLeaveLink } from '@/navigation/links/useOpenLink';

type DeepLinkProps = {
  /** Opens the link's target, once the link screen has closed. Absent if there is nothing to open. */
  open?: () => unknown;
};

/** Link screen: shows a spinner, closes itself and opens the link's target. */
export function DeepLink({ open }: DeepLinkProps) {
  const isFocused = useIsFocused();
  const leave = useLeaveLink();

  const follow = useEffectEvent(() => leave(open));
  useEffect(() => {
    if (isFocused) follow();
  }, [isFocused]);

  return <LoadingSpinner />;
}
