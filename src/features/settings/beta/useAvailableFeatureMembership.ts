import { selectFeatureMemberships } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';

/** The experimental features that the member may switch. */
export const useAvailableFeatureMembership = () =>
  Object.values(useAppSelector(selectFeatureMemberships) ?? {}).flatMap((membership) =>
    membership?.isToggleAvailable ? [membership] : [],
  );
