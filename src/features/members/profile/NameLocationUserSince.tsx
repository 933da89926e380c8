import { useIntl } from 'react-intl';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Callout } from '@/design-system/callouts/Callout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getLocationValue } from '@/store/members/model/profileFields';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';

const messages = defineMessages({
  since: { defaultMessage: 'Since {year}', id: '/wC+x3Xe' },
  notPublic: { defaultMessage: "This member's profile is not public", id: 'vTe3YXOW' },
});

type NameLocationUserSinceProps = {
  name: string;
  city?: string | null;
  province?: string | null;
  country?: string | null;
  /** Date in the service's format, `undefined` until it has loaded. Empty for a new member: shows the current year. */
  signedUp?: string;
  isPublic: boolean;
  style?: StyleProp<ViewStyle>;
  /** Of texts that wrap. */
  textAlign?: 'center';
};

export function NameLocationUserSince({
  name,
  city,
  province,
  country,
  signedUp,
  isPublic,
  style,
  textAlign,
}: NameLocationUserSinceProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.column, style]}>
      <Text style={[styles.text, { textAlign }]} variant="headlineMedium">
        {name}
      </Text>
      {isPublic ? (
        <PlaceAndYear place={getLocationValue(city, province, country)} signedUp={signedUp} textAlign={textAlign} />
      ) : (
        <NotPublic />
      )}
    </View>
  );
}

/** Returns nothing for an invalid date, such as "0000-00-00". */
function readYear(signedUp?: string) {
  if (signedUp === undefined) return undefined;
  if (!signedUp) return new Date().getFullYear();
  const day = parseCalendarDay(signedUp);
  return day === undefined ? undefined : new Date(day).getUTCFullYear();
}

type PlaceAndYearProps = Pick<NameLocationUserSinceProps, 'signedUp' | 'textAlign'> & { place: string };

function PlaceAndYear({ place, signedUp, textAlign }: PlaceAndYearProps) {
  const theme = useCustomTheme();
  const { formatMessage } = useIntl();
  const year = readYear(signedUp);
  const yearLabel = `user since ${year}`;
  return (
    <>
      {!!place && <Text style={[getStyles(theme).text, { textAlign }]}>{place}</Text>}
      {!!year && (
        <Text accessibilityLabel={yearLabel} color={theme.colors.gray[500]} variant="bodySmall" weight="medium">
          {formatMessage(messages.since, { year: String(year) })}
        </Text>
      )}
    </>
  );
}

function NotPublic() {
  const { formatMessage } = useIntl();
  return (
    <Callout style={getStyles(useCustomTheme()).notPublic} variant="info">
      {formatMessage(messages.notPublic)}
    </Callout>
  );
}

const getStyles = themed(({ spacing }) => ({
  // Aligns names in right-to-left scripts with the other lines.
  column: { alignItems: 'flex-start', gap: spacing.smaller },
  // Breaks a long word instead of letting it overflow the screen.
  text: { maxWidth: '100%' },
  notPublic: { marginTop: spacing.smaller },
}));
