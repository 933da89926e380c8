import { Fragment, useState, type ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, View } from 'react-native';
import { Divider } from 'react-native-paper';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MemberCounts, ProfileTexts } from '@/api/records/member';
import { Browseable, USER_COLLECTION_HIDDEN, USER_PROFILE_HIDDEN } from '@/constants/privacy';
import { testEditProfileButton, testProfileScrollview } from '@/constants/testIds';
import { Avatar } from '@/design-system/avatars/Avatar';
import { Button } from '@/design-system/buttons/Button';
import { Callout } from '@/design-system/callouts/Callout';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { LinkListItem } from '@/design-system/cards/LinkListItem';
import { AnimateHeight } from '@/design-system/scaffolding/AnimateHeight';
import { containerStyles } from '@/design-system/text/containerStyles';
import { listStyles } from '@/design-system/text/listStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { getBiographyValue, getDreamWineValue, getFavoriteRegionValue } from '@/store/members/model/profileFields';
import { FollowButton } from '@/widgets/members/connections/FollowButton';

import { Bio } from './Bio';
import { CollectionCard } from './CollectionCard';
import { NameLocationUserSince } from './NameLocationUserSince';
import { profileMessages as messages } from './profileMessages';
import { useProfileActions } from './useProfileActions';
import { UserStats } from './UserStats';

export const PHOTO_SIZE = 88;

/** The fields that the page reads, of the member's own profile or another one. */
type ShownProfile = Partial<MemberCounts & ProfileTexts> & {
  iUser?: number;
  Name: string;
  SignedUp?: string;
  Browseable?: Browseable;
  CanBrowseCellar?: number;
  PermissionStatus?: number;
  fHideBottleCount?: number;
  isEmailValid?: boolean;
};

type ProfileProps = {
  profile: ShownProfile;
  profilePhotoUrl?: string | null;
  cellarCount?: number;
  pendingCount?: number;
  consumedCount?: number;
  friendCount?: number;
  followingCount?: number;
  followerCount?: number;
  isMyProfile: boolean;
  notificationCallout?: ReactNode;
};

/** The profile page of the signed-in member, or of another one as far as their privacy settings allow. */
export function Profile(props: ProfileProps) {
  const { profile, isMyProfile, friendCount, followingCount, followerCount } = props;
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { height } = useTabBarVisibility();
  const { bottom } = useSafeAreaInsets();
  const actions = useProfileActions({ iUser: profile.iUser, name: profile.Name, isMyProfile });
  const canBrowseCellar = isMyProfile || (profile.CanBrowseCellar ?? 0) > USER_COLLECTION_HIDDEN;
  return (
    <ScrollView
      contentContainerStyle={[
        containerStyles.scrollContentContainer,
        { paddingBottom: (isMyProfile ? height : bottom) + theme.spacing.large },
      ]}
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      testID={testProfileScrollview}
    >
      <TopCard {...props} actions={actions} canBrowseCellar={canBrowseCellar} />
      <CollectionCard
        canBrowseCellar={canBrowseCellar}
        cellarCount={props.cellarCount}
        consumedCount={props.consumedCount}
        goToCellarScope={actions.goToCellarScope}
        pendingCount={props.pendingCount}
        restrictedAccessMessage={formatMessage(
          profile.Browseable === Browseable.NO_ONE
            ? messages.userHasDisabledAllCellarAccess
            : messages.userHasDisabledPublicCellarAccess,
        )}
      />
      {isMyProfile && (
        <Card>
          <LinkListItem label={formatMessage(messages.charts)} onPress={actions.goToCharts} style={styles.onlyRow} />
        </Card>
      )}
      <LinksCard
        links={[
          { label: formatMessage(messages.reviews), count: profile.Notes ?? 0, onPress: actions.goToReviews },
          { label: formatMessage(messages.comments), count: profile.Comments, onPress: actions.goToComments },
        ]}
        title={formatMessage(messages.activity)}
      />
      <LinksCard
        links={[
          { label: formatMessage(messages.friends), count: friendCount, onPress: actions.goToFriends },
          { label: formatMessage(messages.following), count: followingCount, onPress: actions.goToFollowing },
          { label: formatMessage(messages.followers), count: followerCount, onPress: actions.goToFollowers },
        ]}
        title={formatMessage(messages.community)}
      />
    </ScrollView>
  );
}

type TopCardProps = ProfileProps & { actions: ReturnType<typeof useProfileActions>; canBrowseCellar: boolean };

function TopCard({
  profile,
  profilePhotoUrl,
  followerCount,
  isMyProfile,
  notificationCallout,
  actions,
  canBrowseCellar,
}: TopCardProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { iUser, Name, Biography, FavoriteRegion, DreamWine, Purchased, Notes } = profile;
  const isPublic = profile.PermissionStatus !== USER_PROFILE_HIDDEN;
  const isCountHidden = !isMyProfile && !!profile.fHideBottleCount;
  return (
    <Card style={[listStyles.topItemCardList, styles.topCard]}>
      {isMyProfile && !profile.isEmailValid && (
        <Callout onPress={actions.goToEditProfile} variant="error">
          {formatMessage(messages.verifyEmail)}
        </Callout>
      )}
      <View style={styles.photoRow}>
        <Avatar
          imageSrc={(isPublic && profilePhotoUrl) || undefined}
          key={profilePhotoUrl}
          name={Name}
          size={PHOTO_SIZE}
        />
        <UserStats
          canBrowseCellar={canBrowseCellar}
          collectionCount={isCountHidden ? undefined : (Purchased ?? 0)}
          followerCount={followerCount ?? 0}
          goToCellar={isMyProfile ? actions.goToCellar : undefined}
          goToFollowers={actions.goToFollowers}
          goToReviews={actions.goToReviews}
          reviewCount={Notes ?? 0}
        />
      </View>
      <NameLocationUserSince
        city={profile.City}
        country={profile.Country}
        isPublic={isPublic}
        name={Name}
        province={profile.Province}
        signedUp={profile.SignedUp ?? ''}
      />
      <Bio
        biography={getBiographyValue(Biography)}
        dreamWine={getDreamWineValue(DreamWine)}
        favoriteRegion={getFavoriteRegionValue(FavoriteRegion)}
      />
      <View>
        <Notice>{notificationCallout}</Notice>
        {isMyProfile && (
          <Button
            fullwidth
            label={formatMessage(messages.edit)}
            onPress={actions.goToEditProfile}
            size="lg"
            testID={testEditProfileButton}
            variant="secondary"
          />
        )}
        {!isMyProfile && !!iUser && <FollowButton userId={iUser} username={Name} />}
      </View>
    </Card>
  );
}

/** Animates a notice that appears later, because it moves the content below. */
function Notice({ children }: { children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  const [isInitial] = useState(!!children);
  const notice = !!children && <View style={styles.notice}>{children}</View>;
  return isInitial ? notice : <AnimateHeight>{notice}</AnimateHeight>;
}

type Link = { label: string; count?: number; onPress: () => void };

function LinksCard({ title, links }: { title: string; links: Link[] }) {
  const { formatNumber } = useIntl();
  return (
    <Card>
      <CardTitle title={title} />
      <View>
        {links.map(({ label, count, onPress }, index) => (
          <Fragment key={label}>
            {index > 0 && <Divider />}
            <LinkListItem
              label={label}
              onPress={onPress}
              right={count === undefined ? undefined : formatNumber(count)}
            />
          </Fragment>
        ))}
      </View>
    </Card>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  topCard: { gap: spacing.large },
  // A wider gap would truncate the captions of the numbers on small phones.
  photoRow: { alignItems: 'center', flexDirection: 'row', gap: spacing.base },
  notice: { paddingBottom: spacing.large },
  onlyRow: { paddingVertical: 0 },
}));
