import { selectFeatureMemberships } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';

export const useAvailableFeatureMembership = () =>
  Object.values(useAppSelector(selectFeatureMemberships) ?? {}).flatMap((membership) =>
    membership?.isToggleAvailable ? [membership] : [],
  );
