import { getFrillLink } from '@/api/users';
import { FRILL_URL } from '@/platform/webUrls';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';

import { useReadRoute } from '../currentRoute/useReadRoute';
import { useLinking } from './useLinking';

export function useGoToGiveFeedback() {
  const { openUrl } = useLinking();
  const readRoute = useReadRoute();
  const { FrillURL } = useAppSelector(selectMyProfile);

  const goToGiveFeedback = async () => {
    if (FrillURL) return openUrl(FrillURL);
    const { pathName } = readRoute();
    const link = await getFrillLink().then(
      (response) => response?.link || FRILL_URL,
      // `openUrl` then shows an error message.
      () => '',
    );
    // On another screen, neither the page nor an error message would be expected any more.
    if (readRoute().pathName === pathName) await openUrl(link);
  };
  return { goToGiveFeedback };
}
