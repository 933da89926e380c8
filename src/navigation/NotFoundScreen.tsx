import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';

import { useGoBackOr } from './opening/useGoBackOr';

export function NotFoundScreen() {
  useGoBackOr('/');
  return <LoadingOnTop />;
}
