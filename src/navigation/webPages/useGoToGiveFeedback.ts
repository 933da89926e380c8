import { getFrillLink } from '@/api/users';
import { FRILL_URL } from '@/platform/webAddresses';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';

import { useLinking } from './useLinking';

/** Opens the board on which members say what they would like to have. */
export function useGoToGiveFeedback() {
  const { openUrl } = useLinking();
  const { FrillURL } = useAppSelector(selectMyProfile);

  const goToGiveFeedback = async () => {
    if (FrillURL) return openUrl(FrillURL);
    const link = await getFrillLink().then(
      (answer) => answer?.link || FRILL_URL,
      // Nothing opens, and the member is told so.
      () => '',
    );
    return openUrl(link);
  };
  return { goToGiveFeedback };
}
