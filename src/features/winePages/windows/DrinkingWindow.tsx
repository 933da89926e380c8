import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider } from 'react-native-paper';

import { Screen } from '@/analytics/Screen';
import { drinkDateEntries, drinkDateEntry, type DrinkDateEntry } from '@/api/records/wine';
import { CATEGORIES } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Callout } from '@/design-system/callouts/Callout';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { jsonOf, optional, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useLinking } from '@/navigation/webPages/useLinking';
import { SUBSCRIPTION_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';
import { useMappedProDates } from '@/widgets/wine/texts/drinkingWindows';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { EditLink } from '../EditLink';
import { SectionHeading } from '../SectionHeading';
import { SectionsScreen } from '../SectionsScreen';
import { getMyWindow } from './getMyWindow';
import { useWineDrinkingWindow } from './useWineDrinkingWindow';
import { WindowsNotLoaded } from './WindowsNotLoaded';

const messages = defineMessages({
  yours: { defaultMessage: 'Your Drinking Window', id: 'rik4RbBg' },
  yoursDescription: { defaultMessage: 'Personal recommendations entered by you.', id: '+JSF4cAM' },
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  community: { defaultMessage: 'Community Drinking Window', id: 'OVA0/NBZ' },
  opinions: {
    defaultMessage:
      'Based on {numberOfMemberWindows, number} member {numberOfMemberWindows, plural, one {opinion} other {opinions}}.',
    id: 'PvK7XBxl',
  },
  notSpecified: { defaultMessage: 'Drinking window not specified', id: 'RQl0mIZB' },
  pro: { defaultMessage: 'Pro Drinking Windows', id: 'lbycDCW6' },
  proDescription: { defaultMessage: 'Drinking recommendations from favorite pros.', id: 'a7+qRDNK' },
  partners: {
    defaultMessage:
      'Get pro drinking windows and reviews from your favorite wine critics with integrated subscription content.',
    id: 'kAZX95lM',
  },
  soonest: { defaultMessage: 'Drink Soonest', id: 'F1U59tz4' },
  latest: { defaultMessage: 'Drink Latest', id: 'sHJaOfyX' },
});

type SectionProps = { icon: string; title: string; description: string; isFirst?: boolean; children?: ReactNode };

function Section({ icon, title, description, isFirst, children }: SectionProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <ScreenSection isFirst={isFirst} style={styles.section}>
      <SectionHeading description={description} icon={icon} title={title} />
      {children}
    </ScreenSection>
  );
}

function SectionItem({ label, value }: { label: string; value: string }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={styles.item}>
      <Text color={theme.colors.gray[500]} variant="inputLabel">
        {label}
      </Text>
      <Text>{value}</Text>
    </View>
  );
}

type Years = Pick<DrinkDateEntry, 'BeginConsume' | 'EndConsume'>;

function YearItems({ BeginConsume, EndConsume }: Years) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <FlexRow style={styles.years}>
      <SectionItem label={formatMessage(messages.soonest)} value={String(BeginConsume || '--')} />
      <SectionItem label={formatMessage(messages.latest)} value={String(EndConsume || '--')} />
    </FlexRow>
  );
}

const routeParams = {
  iWine: integer,
  communityDrinkDates: optional(jsonOf(drinkDateEntry)),
  proDrinkDates: optional(jsonOf(drinkDateEntries)),
};

type OthersWindows = { community?: DrinkDateEntry; pro?: Record<string, DrinkDateEntry> };

function WindowsOfOthers({ community = {}, pro = {} }: OthersWindows) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();
  const proWindows = useMappedProDates(pro);
  const numberOfMemberWindows = Math.max(community.BeginUsers || 0, community.EndUsers || 0);
  return (
    <>
      <Section
        description={
          numberOfMemberWindows > 0
            ? formatMessage(messages.opinions, { numberOfMemberWindows })
            : formatMessage(messages.notSpecified)
        }
        icon="ClockCountdown"
        title={formatMessage(messages.community)}
      >
        <YearItems {...community} />
      </Section>
      <Section description={formatMessage(messages.proDescription)} icon="Medal" title={formatMessage(messages.pro)}>
        {proWindows.map(({ Source, DrinkingWindow: window }, index) => (
          <View key={index} style={styles.proWindow}>
            {index > 0 && <Divider />}
            <SectionItem label={Source} value={window} />
          </View>
        ))}
        <Callout onPress={() => void openUrl(SUBSCRIPTION_URL)} variant="muted">
          {formatMessage(messages.partners)}
        </Callout>
      </Section>
    </>
  );
}

type LoadedWindowsProps = { iWine: number; isOwnLoading: boolean; hasOwnFailed: boolean };

/**
 * Fetches the windows if the screen was opened without them. The loading and error states of the member's own window,
 * shown above, apply to both.
 */
function LoadedWindowsOfOthers({ iWine, isOwnLoading, hasOwnFailed }: LoadedWindowsProps) {
  const { loading, drinkingWindows, retry } = useWineDrinkingWindow(iWine);
  if (isOwnLoading) return null;
  if (drinkingWindows) return <WindowsOfOthers {...drinkingWindows} />;
  if (hasOwnFailed) return null;
  return (
    <ScreenSection>{loading ? <LoadingSpinner size="card" /> : <WindowsNotLoaded onRetry={retry} />}</ScreenSection>
  );
}

function DrinkingWindowScreen({ iWine, communityDrinkDates, proDrinkDates }: ReadParams<typeof routeParams>) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { wine, ...fetch } = useWine({ iWine });
  const label = ['Drinking Window:', wine?.Vintage, wine?.Wine].filter(Boolean).join(' ');

  return (
    <Screen analyticsMeta={{ category: CATEGORIES.WINE_DETAILS, iWine, label }} route={ROUTES.DRINKING_WINDOW}>
      <SectionsScreen>
        <Section
          description={formatMessage(messages.yoursDescription)}
          icon="User"
          isFirst
          title={formatMessage(messages.yours)}
        >
          {!wine ? (
            <WinePlaceholder {...fetch} size="line" />
          ) : (
            <>
              <YearItems {...getMyWindow(wine)} />
              <Divider />
              <EditLink
                label={formatMessage(messages.edit)}
                onPress={() => openRoute(ROUTES.EDIT_YOUR_DRINKING_WINDOW_SHEET, { iWine: String(iWine) })}
              />
            </>
          )}
        </Section>
        {communityDrinkDates || proDrinkDates ? (
          <WindowsOfOthers community={communityDrinkDates} pro={proDrinkDates} />
        ) : (
          <LoadedWindowsOfOthers
            hasOwnFailed={!wine && fetch.hasFetched}
            isOwnLoading={!wine && !fetch.hasFetched}
            iWine={iWine}
          />
        )}
      </SectionsScreen>
    </Screen>
  );
}

export const DrinkingWindow = withRouteParams(routeParams, (params) => (
  <DrinkingWindowScreen key={params.iWine} {...params} />
));

const getStyles = themed(({ spacing }) => ({
  section: { gap: spacing.large },
  // Keeps the years aligned, even if a large label above one of them wraps.
  years: { alignItems: 'flex-end' },
  item: { flex: 1, gap: spacing.base },
  proWindow: { gap: spacing.large },
}));
