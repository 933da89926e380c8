import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Card } from '@/design-system/cards/Card';
import { useDisableButtons } from '@/design-system/forms/disabledButtons';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { useMaxLines } from '@/design-system/text/useMaxLines';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { WineImage } from '../identity/WineImage';
import type { WineCardFields } from './getWineCardFields';
import { getWineTitle } from './getWineTitle';
import { useOpenWine } from './useOpenWine';
import { WaitingCard } from './WaitingCard';

const LONG_DESCRIPTION = 40;

type StreamlinedWineDataProps = Pick<WineCardFields, 'imageUri' | 'loadState' | 'wineName' | 'vintage'> & {
  iWine?: number;
  primaryDescription?: string;
  secondaryDescription?: string;
  secondaryDescriptionIcon?: string;
  /** A press opens the details of the wine. */
  pressable?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The wine above short forms, with texts about its bottles. Disables the form's buttons until the wine has loaded. */
export function StreamlinedWineData({
  iWine,
  imageUri,
  loadState,
  wineName,
  vintage,
  primaryDescription,
  secondaryDescription,
  secondaryDescriptionIcon,
  pressable = false,
  style,
}: StreamlinedWineDataProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const openWine = useOpenWine(iWine);
  useDisableButtons(!!loadState);
  const numberOfLines = useMaxLines();

  const renderContent = () => {
    if (loadState) return <WaitingCard {...loadState} height={styles.image.height} isCentred />;
    return (
      <>
        <WineImage style={styles.image} uri={imageUri} />
        <View style={styles.column}>
          {!!wineName && (
            <View style={styles.texts}>
              <Text
                color={theme.colors.gray[900]}
                ellipsizeMode="tail"
                numberOfLines={numberOfLines}
                style={styles.title}
                variant="titleSmall"
                weight="bold"
              >
                {getWineTitle(wineName, vintage)}
              </Text>
              <Description icon="CheckCircle" text={primaryDescription} />
              <Description icon={secondaryDescriptionIcon || 'WineBin'} text={secondaryDescription} />
            </View>
          )}
        </View>
      </>
    );
  };

  return (
    <Card isResponsive={false} onPress={pressable && !loadState ? openWine : undefined} style={[styles.card, style]}>
      {renderContent()}
    </Card>
  );
}

function Description({ icon, text }: { icon: string; text?: string }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const numberOfLines = useMaxLines();
  if (!text) return null;
  const isLong = text.includes('\n') || text.length > LONG_DESCRIPTION;
  const color = theme.colors.gray[900];
  return (
    <View style={[styles.description, isLong && styles.longDescription]}>
      <QuorvelIcon color={color} name={icon} size={16} style={styles.glyph} />
      <Text color={color} ellipsizeMode="tail" numberOfLines={numberOfLines} style={styles.column} variant="bodySmall">
        {text}
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  card: {
    alignItems: 'flex-start',
    backgroundColor: colors.white,
    borderColor: colors.gray[200],
    borderRadius: 0,
    flexDirection: 'row',
    gap: spacing.large,
    padding: spacing.large,
  },
  image: { borderRadius: 4, height: 80, width: 60 },
  column: { alignSelf: 'center', flex: 1 },
  texts: { alignItems: 'flex-start', gap: spacing.smaller },
  title: { marginBottom: spacing.smaller },
  description: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.base,
    paddingVertical: spacing.smallest,
    width: '100%',
  },
  longDescription: { alignItems: 'flex-start' },
  glyph: { paddingVertical: spacing.smallest },
}));
