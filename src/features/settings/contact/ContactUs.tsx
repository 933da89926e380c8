import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { LogoWithSplash } from '@/design-system/brand/LogoWithSplash';
import { IconButton } from '@/design-system/pressables/IconButton';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { InlineLink } from '@/design-system/text/InlineLink';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useLinking } from '@/navigation/webPages/useLinking';
import { fittedLine } from '@/platform/elements/fittedLine';
import {
  ADDING_WINES_FAQ_URL,
  EDITORS_EMAIL,
  FACEBOOK_URL,
  FORUM_URL,
  HIRING_URL,
  INSTAGRAM_URL,
  LINKEDIN_URL,
  SUPPORT_EMAIL,
  SUPPORT_URL,
  TWITTER_URL,
  WINE_TEAM_EMAIL,
} from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';

import { contactMeta } from './contactMeta';
import { useComposeMail } from './useComposeMail';

const messages = defineMessages({
  title: { id: 'ozqwtI8T', defaultMessage: "Have Questions? We're here to help." },
  support: {
    id: '1Zu7IKPi',
    defaultMessage:
      'Support for Quorvel is provided via our help documentation, dedicated support forums, and email. Unfortunately, we are unable to offer telephone support at this time.',
  },
  helpTopics: { id: '++Inj0qD', defaultMessage: 'Browse our Help Topics' },
  contactSupport: {
    id: 'contactUs.contactSupport',
    defaultMessage: '<contactLink>Contact Us</contactLink> (or email <emailLink>{email}</emailLink>)',
  },
  addingNewWines: {
    id: 'contactUs.addingNewWines',
    defaultMessage:
      '<articleLink>As discussed in Adding New Wines</articleLink> (email <emailLink>{email}</emailLink>)',
  },
  dataCorrections: {
    id: 'contactUs.proposeDataCorrections',
    defaultMessage:
      '<discussionLink>Propose wine data corrections on our discussion board </discussionLink>(or email <emailLink>{email}</emailLink>)',
  },
  postComments: {
    id: 'contactUs.postComments',
    defaultMessage: '<link>Post comments and questions on our Support Forum</link> (separate registration required)',
  },
  socialMedia: { id: 'oSnXZ2jd', defaultMessage: 'You can also find us on social media:' },
  hiring: { id: 'CQtsA4x0', defaultMessage: 'Quorvel Hiring' },
  expandedTeam: {
    id: 'contactUs.expandedTeam',
    defaultMessage:
      'We recently expanded our team significantly, but in the future, open job listings will always be <link>shown here.</link>',
  },
});

/** `name` is the icon's, and what screen readers announce. `label` is for analytics. */
const NETWORKS = [
  { name: 'Facebook', label: 'Facebook', url: FACEBOOK_URL },
  { name: 'Twitter', label: 'X (Twitter)', url: TWITTER_URL },
  { name: 'Instagram', label: 'Instagram', url: INSTAGRAM_URL },
  { name: 'LinkedIn', label: 'LinkedIn', url: LINKEDIN_URL },
];

const SUPPORT = `Quorvel Support<${SUPPORT_EMAIL}>`;
const WINE_TEAM = `Quorvel Wine Team<${WINE_TEAM_EMAIL}>`;
const EDITORS = `Quorvel Editors<${EDITORS_EMAIL}>`;

const BULLET = '• ';

const CORRECTION = 'Wine Data Correction(s) Suggestion';

/** Also for members who aren't signed in. */
export function ContactUs() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { height } = useTabBarVisibility();
  const { bottom } = useSafeAreaInsets();
  const { track } = useMixpanel();
  const { openUrl } = useLinking();
  const composeMail = useComposeMail();

  const openPage = (label: string, link: string) => {
    track(EVENTS.PRESS_CONTACT_US_LINK, { ...contactMeta, label, link });
    void openUrl(link);
  };

  /** Renders a tagged part of a message as a link to a web page. */
  const toPage = (label: string, link: string) =>
    function PageLink(text: ReactNode) {
      return (
        <InlineLink
          color={theme.colors.primary}
          key={label}
          onPress={() => openPage(label, link)}
          style={styles.text}
          weight="bold"
        >
          {text}
        </InlineLink>
      );
    };

  /** Renders a tagged part of a message as a link that opens an e-mail. */
  const toMail = (recipient: string, subject: string, color = theme.colors.onSurface) =>
    function MailLink(text: ReactNode) {
      return (
        <InlineLink
          color={color}
          key={subject}
          onPress={() => void composeMail(recipient, subject)}
          style={styles.text}
          weight="bold"
        >
          {text}
        </InlineLink>
      );
    };

  const items = [
    toPage('Browse Help Topics', SUPPORT_URL)(formatMessage(messages.helpTopics)),
    formatMessage(messages.contactSupport, {
      email: SUPPORT_EMAIL,
      contactLink: toMail(SUPPORT, 'Request for help with Quorvel from App', theme.colors.primary),
      emailLink: toMail(SUPPORT, 'Support Request'),
    }),
    formatMessage(messages.addingNewWines, {
      email: WINE_TEAM_EMAIL,
      articleLink: toPage('Adding New Wines', ADDING_WINES_FAQ_URL),
      emailLink: toMail(WINE_TEAM, CORRECTION),
    }),
    formatMessage(messages.dataCorrections, {
      email: EDITORS_EMAIL,
      discussionLink: toPage('Wine Data Corrections on Discussion Board', FORUM_URL),
      emailLink: toMail(EDITORS, CORRECTION),
    }),
    formatMessage(messages.postComments, { link: toPage('Support Forum', FORUM_URL) }),
    formatMessage(messages.socialMedia),
  ];

  return (
    <ScrollView
      contentContainerStyle={{ paddingBottom: height || bottom }}
      showsVerticalScrollIndicator={false}
      style={styles.screen}
    >
      <View style={[styles.content, useColumnInset()]}>
        <LogoWithSplash hasSplash={false} />
        <Text {...fittedLine} accessibilityRole="header" style={styles.title} variant="headlineMedium">
          {formatMessage(messages.title)}
        </Text>
        <Text>{formatMessage(messages.support)}</Text>
        <View style={styles.items}>
          {items.map((item, index) => (
            <View key={index} style={styles.item}>
              <Text style={styles.text}>{BULLET}</Text>
              <Text style={[styles.text, styles.itemText]}>{item}</Text>
            </View>
          ))}
        </View>
        <FlexRow style={styles.networks}>
          {NETWORKS.map(({ name, label, url }) => (
            <IconButton
              accessibilityLabel={name}
              key={name}
              name={name}
              onPress={() => openPage(label, url)}
              size={24}
            />
          ))}
        </FlexRow>
        <Text accessibilityRole="header" variant="headlineSmall">
          {formatMessage(messages.hiring)}
        </Text>
        <Text style={styles.text}>
          {formatMessage(messages.expandedTeam, { link: toPage('Quorvel Hiring', HIRING_URL) })}
        </Text>
      </View>
    </ScrollView>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.white, flex: 1 },
  content: { gap: spacing.large, padding: spacing.large },
  title: { textAlign: 'center' },
  items: { gap: spacing.baseAndAHalf },
  item: { flexDirection: 'row' },
  itemText: { flex: 1 },
  // Makes the links easier to press.
  text: { lineHeight: 28 },
  networks: { gap: spacing.large, justifyContent: 'center' },
}));
