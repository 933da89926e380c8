import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';

import { useLeaveFor } from './opening/useLeaveFor';

/** An address that no screen has. */
export function NotFoundScreen() {
  useLeaveFor('/');
  return <LoadingOnTop />;
}
