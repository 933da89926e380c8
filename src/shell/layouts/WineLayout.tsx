import { Stack } from 'expo-router';
import { useIntl } from 'react-intl';

import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { defineMessages } from '@/utils/defineMessages';
import { BulkEditModeProvider } from '@/widgets/selection/BulkEditModeProvider';

import { closableHeader, standardSubHeader, startAlignedStandardHeader, startAlignedSubHeader } from './headers';
import { aboveTabBar, analyticsParams } from './initialParams';
import { useOpenScreenParams } from './useOpenScreenParams';

const messages = defineMessages({
  about: { id: 'g5pX+amk', defaultMessage: 'About' },
  bottleDetails: { id: '7NY1feBO', defaultMessage: 'Bottle Details' },
  communityReview: { id: 'M6Ryf3oo', defaultMessage: 'Community Review' },
  compareVintage: { id: 'w0EDqT1T', defaultMessage: 'Compare Vintage' },
  myDrinkingWindow: { id: 'abaVFjCp', defaultMessage: 'My Drinking Window' },
  myPrivateNote: { id: 'SazqRs3I', defaultMessage: 'My Private Note' },
  myValuation: { id: 'W8tq02WQ', defaultMessage: 'My Valuation' },
  reviews: { id: 'dUxyza4P', defaultMessage: 'Reviews' },
  value: { id: 'GufXy52F', defaultMessage: 'Value' },
  yourActivity: { id: '8pgEAqcg', defaultMessage: 'Your Activity' },
  yourBottles: { id: 'RsOzf3LM', defaultMessage: 'Your Bottles' },
});

const communityReviewParams = {
  ...aboveTabBar,
  shouldNavigateBackOnDelete: 'true',
  ...analyticsParams({
    screen_name: ROUTES.TASTING_NOTE_COMMENTS,
    category: CATEGORIES.REVIEW_COMMENTS,
    label: 'Tasting Note',
  }),
};

export function WineLayout() {
  const { formatMessage } = useIntl();
  const titled = (message: keyof typeof messages) => ({ title: formatMessage(messages[message]) });
  const startAligned = { header: startAlignedSubHeader };
  // If the app starts with another screen, the wine's own page is mounted below it and needs the wine.
  const { wineId, iWine } = useOpenScreenParams();
  return (
    <BulkEditModeProvider>
      <Stack screenOptions={{ header: standardSubHeader }}>
        <Stack.Screen
          name="detailsRedesign"
          options={{ headerShown: false }}
          initialParams={{ wineId: wineId ?? iWine }}
        />
        <Stack.Screen name="drinkingWindowLegacy" options={titled('myDrinkingWindow')} />
        <Stack.Screen name="aboutThisWine" options={{ ...titled('about'), ...startAligned }} />
        <Stack.Screen name="yourActivity" options={{ ...titled('yourActivity'), ...startAligned }} />
        <Stack.Screen name="myValuationLegacy" options={titled('myValuation')} />
        <Stack.Screen
          name="compareVintage"
          options={{ ...titled('compareVintage'), header: startAlignedStandardHeader }}
        />
        <Stack.Screen name="valuation" options={{ ...titled('value'), ...startAligned }} />
        <Stack.Screen name="yourBottles" options={{ ...titled('yourBottles'), ...startAligned }} />
        <Stack.Screen
          name="bottleDetailsRedesign"
          // The same header as the screen sets once the bottles have loaded.
          options={{ ...titled('bottleDetails'), header: startAlignedStandardHeader }}
        />
        <Stack.Screen name="privateNote" options={{ ...titled('myPrivateNote'), header: closableHeader }} />
        <Stack.Screen
          name="reviewDetails"
          options={{ ...titled('reviews'), header: startAlignedStandardHeader }}
          initialParams={analyticsParams({ category: CATEGORIES.REVIEWS })}
        />
        <Stack.Screen
          name="tastingNoteComments"
          options={titled('communityReview')}
          initialParams={communityReviewParams}
        />
        <Stack.Screen name="winePhotoGallery" options={{ title: 'Photos', headerShown: false }} />
      </Stack>
    </BulkEditModeProvider>
  );
}
