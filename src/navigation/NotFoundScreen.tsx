import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';

import { useGoBackOr } from './opening/useGoBackOr';

/** An address that no screen has. */
export function NotFoundScreen() {
  useGoBackOr('/');
  return <LoadingOnTop />;
}
