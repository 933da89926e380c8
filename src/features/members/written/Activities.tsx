import { USER_PROFILE_HIDDEN } from '@/constants/privacy';
import { ActivitiesTab } from '@/constants/social';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { oneOfOrFirst, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';

import { WhenUserFound } from '../WhenUserFound';
import UserActivities from './UserActivities';
import { UserCommentsProvider } from './userComments/UserCommentsProvider';

export const Activities = withConfirmationModal(
  withRouteParams(
    { userId: integer, initialTab: oneOfOrFirst(Object.values(ActivitiesTab)) },
    ({ userId, initialTab }) => (
      <WhenUserFound key={userId} userId={userId}>
        {({ Name = '', ProfilePhotoUrl, PermissionStatus }) => (
          <UserCommentsProvider>
            <UserActivities
              initialTab={initialTab}
              name={Name}
              profilePhotoUrl={PermissionStatus === USER_PROFILE_HIDDEN ? undefined : ProfilePhotoUrl}
              userId={userId}
            />
          </UserCommentsProvider>
        )}
      </WhenUserFound>
    ),
  ),
);
