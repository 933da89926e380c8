import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { ACTIVITY_POSTS } from '@/constants/activity';
import { Card } from '@/design-system/cards/Card';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectProfileImage } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { ReadMore } from '@/widgets/members/texts/ReadMore';
import { SocialCardHeader } from '@/widgets/wine/socialCards/SocialCardHeader';
import { socialCardMessages } from '@/widgets/wine/socialCards/socialCardMessages';

const SHOWN_LINES = 6;

export type ActivityCardFields = {
  date?: string;
  /** Continues the sentence that the name begins. */
  actionText: string;
  bodyText?: string;
  rating?: number;
  /** Formatted revenue from the bottle. */
  subText?: string;
};

export function YourActivityCard({ date, actionText, bodyText, rating, subText }: ActivityCardFields) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const profileImage = useAppSelector(selectProfileImage);
  return (
    <Card style={styles.card}>
      <SocialCardHeader
        actionText={actionText}
        date={date}
        disableOnPress
        imageSrc={profileImage}
        isAuthor
        name={formatMessage(socialCardMessages.you)}
        rating={rating}
        type={ACTIVITY_POSTS.NOTE}
      />
      {!!bodyText && (
        <ReadMore key={bodyText} numberOfLines={SHOWN_LINES}>
          {bodyText}
        </ReadMore>
      )}
      {!!subText && (
        <View style={styles.revenue}>
          <QuorvelIcon color={gray[500]} name="CurrencyCircleDollar" size={12} />
          <Text color={gray[500]} variant="bodySmall">
            {subText}
          </Text>
        </View>
      )}
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({
  card: { gap: spacing.baseAndAHalf },
  revenue: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
}));
