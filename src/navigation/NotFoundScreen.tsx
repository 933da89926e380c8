import { Loading } from '@/design-system/scaffolding/Loading';

import { useLeaveFor } from './opening/useLeaveFor';

/** An address that no screen has. */
export function NotFoundScreen() {
  useLeaveFor('/');
  return <Loading />;
}
