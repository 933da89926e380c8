import { useScrollToTop } from 'expo-router/react-navigation';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { testHomeScreen } from '@/constants/testIds';
import { Card } from '@/design-system/cards/Card';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { listStyles } from '@/design-system/text/listStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { selectEmailVerificationToken } from '@/store/session/authSlice';
import { useAppSelector } from '@/store/store';
import { PushNotificationNag } from '@/widgets/notifications/PushNotificationNag';

import { ActionTiles } from './actionTiles/ActionTiles';
import { CollectionBlock } from './collectionBlock/CollectionBlock';
import { ScrollingBlocks } from './discovery/ScrollingBlocks';
import { useDiscoveryBlocks } from './discovery/useDiscoveryBlocks';
import { StoreReview } from './storeReview/StoreReview';

/** The link of an e-mail may open before the member has signed in: its token is stored until this screen opens. */
function useVerifyEmail() {
  const openRoute = useOpenRoute();
  const token = useAppSelector(selectEmailVerificationToken);
  useEffect(() => {
    if (token) openRoute(ROUTES.EMAIL_VERIFICATION, { token });
  }, [openRoute, token]);
}

export const Home = withConfirmationModal(function Home() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { height } = useTabBarVisibility();
  const scroll = useRef<ScrollView>(null);
  useScrollToTop(scroll);
  useVerifyEmail();
  const { blocks, measureTop, reportSeen } = useDiscoveryBlocks();
  return (
    <>
      <ScrollView
        contentContainerStyle={{ paddingBottom: height + theme.spacing.large }}
        // Keeps the visible content in place when a block above it turns out to be empty or taller.
        maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
        onScroll={reportSeen}
        ref={scroll}
        scrollEventThrottle={20}
        style={styles.screen}
        testID={testHomeScreen}
      >
        <View onLayout={measureTop}>
          <PushNotificationNag />
          <Card style={[listStyles.topItemCardList, styles.top]}>
            <CollectionBlock />
            <ActionTiles />
          </Card>
        </View>
        {blocks?.map(({ view, ...block }, index) => (
          <ScrollingBlocks key={block.header} {...block} index={index} ref={view} />
        ))}
      </ScrollView>
      <StoreReview />
    </>
  );
});

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  top: { gap: spacing.large },
}));
