import { FormattedMessage, useIntl, type MessageDescriptor } from 'react-intl';
import { View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppSelector } from '@/store/store';
import { selectNotesStatusOfWine } from '@/store/wines/notesOfWine';
import { defineMessages } from '@/utils/defineMessages';

import { useActivityCard } from './activity/useActivityCard';
import { timeSince } from './timeSince';

const messages = defineMessages({
  title: { defaultMessage: 'Your Activity', id: '8pgEAqcg' },
  publicReviews: { defaultMessage: 'Public Reviews', id: 'n2T7mr2S' },
  privateNotes: { defaultMessage: 'Private Notes', id: 'WYhT9sSM' },
  yourScore: { defaultMessage: 'Your Score', id: 'Nxzrq7/s' },
  notRated: { defaultMessage: 'NR', id: 'Qkqly/AH' },
  today: { defaultMessage: 'Today', id: 'zWgbGgjU' },
  viewAll: { defaultMessage: 'View All', id: 'wbcwKddw' },
});

/** Three figures share the width of the smallest phones. */
const FIGURE_FONT_SCALE = 1.5;

type FigureProps = { icon: string; value: string | number; label: MessageDescriptor; isFirst?: boolean };

function Figure({ icon, value, label, isFirst }: FigureProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View accessible style={[styles.figure, !isFirst && styles.figureRule]}>
      <View style={styles.value}>
        <QuorvelIcon name={icon} size={16} />
        <Text maxFontSizeMultiplier={FIGURE_FONT_SCALE} weight="semibold">
          {value}
        </Text>
      </View>
      <Text maxFontSizeMultiplier={FIGURE_FONT_SCALE} style={styles.label} variant="bodyXS" weight="semibold">
        <FormattedMessage {...label} />
      </Text>
    </View>
  );
}

const UNKNOWN = '--';

type ActivityCardProps = {
  wineId: number;
  /** Some bottles couldn't be loaded, so their notes can't be counted. */
  areBottlesMissing?: boolean;
};

export function ActivityCard({ wineId, areBottlesMissing = false }: ActivityCardProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { latestActivities, reviewCount, consumptionNoteCount, averageRating } = useActivityCard(wineId);
  const haveNotesFailed = useAppSelector((state) => selectNotesStatusOfWine(state, wineId, 'myNotes') === 'failed');
  if (!latestActivities.length) return null;
  const areNotesMissing = haveNotesFailed && !reviewCount;

  return (
    <Card>
      <CardTitle title={formatMessage(messages.title)} />
      <View style={styles.figures}>
        <Figure
          icon="ChatText"
          isFirst
          label={messages.publicReviews}
          value={areNotesMissing ? UNKNOWN : reviewCount}
        />
        <Figure icon="Note" label={messages.privateNotes} value={areBottlesMissing ? UNKNOWN : consumptionNoteCount} />
        <Figure
          icon="User"
          label={messages.yourScore}
          value={areNotesMissing ? UNKNOWN : averageRating || formatMessage(messages.notRated)}
        />
      </View>
      {latestActivities.map(({ message, date }, index) => (
        <View accessible key={index} style={[styles.line, index > 0 && styles.lineRule]}>
          <Text style={styles.message} variant="bodySmall">
            {message}
          </Text>
          <Text color={theme.colors.gray[500]} variant="bodySmall">
            {timeSince(date) || formatMessage(messages.today)}
          </Text>
        </View>
      ))}
      <CaretRightButton
        onPress={() => openRoute(ROUTES.YOUR_ACTIVITY, { iWine: String(wineId) })}
        text={formatMessage(messages.viewAll)}
      />
    </Card>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  figures: {
    backgroundColor: colors.gray[50],
    borderColor: colors.gray[200],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    paddingVertical: spacing.baseAndAHalf,
  },
  figure: { alignItems: 'center', flex: 1, gap: spacing.smaller, paddingHorizontal: spacing.smaller },
  figureRule: { borderLeftColor: colors.gray[200], borderLeftWidth: spacing.hairline },
  value: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
  label: { textAlign: 'center' },
  line: { alignItems: 'center', flexDirection: 'row', gap: spacing.base, paddingVertical: spacing.baseAndAHalf },
  lineRule: { borderTopColor: colors.gray[200], borderTopWidth: spacing.hairline },
  message: { flex: 1 },
}));
