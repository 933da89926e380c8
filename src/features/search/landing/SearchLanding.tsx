import { useIntl } from 'react-intl';
import { ScrollView } from 'react-native';

import { LogoWithSplash } from '@/design-system/brand/LogoWithSplash';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { softKeyboard } from '@/platform/softKeyboard';
import { defineMessages } from '@/utils/defineMessages';

import { SearchCallouts } from '../callouts/SearchCallouts';

const messages = defineMessages({
  welcome: {
    defaultMessage:
      "Search the world's largest collection of wine reviews and tasting notes from people who love wine.",
    id: 'QQniU0zv',
  },
});

export const SearchLanding = () => (
  <ScrollView keyboardDismissMode={softKeyboard.dismissMode} keyboardShouldPersistTaps="handled">
    <SearchCallouts />
    <SearchWelcomeMessage />
  </ScrollView>
);

function SearchWelcomeMessage() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  return <HeroMessage icon={<LogoWithSplash />} message={formatMessage(messages.welcome)} style={styles.welcome} />;
}

const getStyles = themed(({ colors, spacing }) => ({
  welcome: {
    alignSelf: 'center',
    backgroundColor: colors.background,
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    paddingTop: 2 * spacing.extraLarge,
  },
}));
