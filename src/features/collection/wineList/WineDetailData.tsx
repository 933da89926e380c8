import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { ProScoresText } from '@/widgets/wine/score/ProScoresText';
import { ScoreBadge } from '@/widgets/wine/score/ScoreBadge';

import type { CleanedWine } from './cleanWine';
import { useWineData } from './useWineData';

const ICON_SIZE = 12;
const SPACE = ' ';

function DetailLine({ icon, children }: { icon: string; children: string }) {
  const { gray } = useCustomTheme().colors;
  return (
    <Text color={gray[900]} ellipsizeMode="tail" numberOfLines={1} variant="bodySmall">
      <QuorvelIcon color={gray[900]} name={icon} size={ICON_SIZE} />
      {SPACE}
      {children}
    </Text>
  );
}

export function WineDetailData({ wine, scope }: { wine: CleanedWine; scope: CollectionScope }) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const { scores, reviewsCount, drinkingWindow, proScores, drinkability } = useWineData({ wine });
  const ink = colors.gray[900];

  return (
    <>
      {scope === 'drinkability' && !!drinkability && <DetailLine icon="ChartLineUp">{drinkability}</DetailLine>}
      {!!drinkingWindow && <DetailLine icon="ClockCountdown">{drinkingWindow}</DetailLine>}
      <ProScoresText color={ink} scores={proScores}>
        <QuorvelIcon color={ink} name="Medal" size={ICON_SIZE} />
        {SPACE}
      </ProScoresText>
      {(scores.length > 0 || !!reviewsCount) && (
        <View style={styles.scores}>
          {scores.map(({ score, variant }) => (
            <ScoreBadge key={variant} score={score} variant={variant} />
          ))}
          {!!reviewsCount && (
            <Text color={colors.gray[500]} variant="bodyXS" weight="medium">
              {reviewsCount}
            </Text>
          )}
        </View>
      )}
    </>
  );
}

const getStyles = themed(({ spacing }) => ({
  scores: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: spacing.smaller },
}));
