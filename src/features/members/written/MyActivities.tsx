import { View } from 'react-native';

import { ActivitiesTab } from '@/constants/social';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { oneOfOrFirst } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { selectMyProfile, selectProfileImage } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import UserActivities from './UserActivities';
import { UserCommentsProvider } from './userComments/UserCommentsProvider';

export const MyActivities = withConfirmationModal(
  withRouteParams({ initialTab: oneOfOrFirst(Object.values(ActivitiesTab)) }, function MyActivities({ initialTab }) {
    const { height } = useTabBarVisibility();
    const { iUser = 0, Name } = useAppSelector(selectMyProfile);
    const profilePhotoUrl = useAppSelector(selectProfileImage);
    return (
      <View style={{ flex: 1, paddingBottom: height }}>
        <WhenMemberLoaded>
          <UserCommentsProvider>
            <UserActivities initialTab={initialTab} name={Name} profilePhotoUrl={profilePhotoUrl} userId={iUser} />
          </UserCommentsProvider>
        </WhenMemberLoaded>
      </View>
    );
  }),
);
