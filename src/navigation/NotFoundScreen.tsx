import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';

import { useGoBackOr } from './opening/useGoBackOr';

export function NotFoundScreen() {
  useGoBackOr('/');
  return <LoadingSpinner />;
}
