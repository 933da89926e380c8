import { useIsFocused } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { runAfterEvent } from '@/navigation/opening/runAfterEvent';
import { useLeaveLink } from '@/navigation/links/useOpenLink';

type DeepLinkProps = {
  /** Opens what the link stands for, once the link's own screen is out of the way. Nothing for a useless link. */
  open?: () => unknown;
};

/** The screen of a link: the member sees no more of it than a spinner. */
export function DeepLink({ open }: DeepLinkProps) {
  const isFocused = useIsFocused();
  const leave = useLeaveLink();

  const follow = useEffectEvent(() => {
    leave();
    if (open) runAfterEvent(open);
  });
  useEffect(() => {
    if (isFocused) follow();
  }, [isFocused]);

  return <LoadingOnTop />;
}
