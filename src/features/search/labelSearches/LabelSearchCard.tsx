import { useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { LabelCapture } from '@/api/records/labelCapture';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { IconButton } from '@/design-system/pressables/IconButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { WineLocationInfo } from '@/widgets/wine/identity/WineLocationInfo';

import { LabelSearchCardHeader } from './LabelSearchCardHeader';
import { useLabelSearchResult } from './useLabelSearchResult';

const messages = defineMessages({
  unidentified: { defaultMessage: 'Your label was not identified', id: 'auYSCZKA' },
  unmatched: { defaultMessage: 'Your label was not matched', id: 'i3AxUTpD' },
});

const DELETE_LABEL = 'delete capture';
const PHOTO_LABEL = 'view photo';

export function LabelSearchCard({ item }: { item: LabelCapture }) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const result = useLabelSearchResult(item);
  const [isLeaving, setIsLeaving] = useState(false);

  const deleteCapture = async () => {
    setIsLeaving(true);
    await result.handleDeleteCapture();
    setIsLeaving(false);
  };

  const getTitle = () => {
    if (result.isNone) return formatMessage(messages.unidentified);
    return result.isSoftMatch ? formatMessage(messages.unmatched) : result.wineName;
  };

  return (
    <Card onPress={result.handleCardPress}>
      <View style={styles.row}>
        <LabelSearchCardHeader
          onPress={result.handleActionPress}
          searchString={result.wineName}
          uploadDate={item.UploadDate}
        />
        <IconButton
          accessibilityLabel={DELETE_LABEL}
          disabled={isLeaving}
          isTop
          isTrailing
          name="X"
          onPress={() => void deleteCapture()}
          size={20}
        />
      </View>
      <View style={styles.row}>
        <DebouncedPressable accessibilityLabel={PHOTO_LABEL} onPress={result.handleImagePress}>
          <WineImage style={styles.photo} uri={item.ImageUrl || undefined}>
            {result.handleImagePress && (
              <View style={styles.glass}>
                <QuorvelIcon color={theme.colors.white} name="MagnifyingGlassPlus" size={24} />
              </View>
            )}
          </WineImage>
        </DebouncedPressable>
        <View style={styles.column}>
          <Text numberOfLines={10} variant="titleSmall">
            {getTitle()}
          </Text>
          {result.isHardMatch ? (
            <>
              <WineColorVarietal Color={item.Color} Varietal={item.Varietal} />
              <WineLocationInfo
                Appellation={item.Appellation}
                Country={item.Country}
                Region={item.Region}
                SubRegion={item.SubRegion}
              />
            </>
          ) : (
            <LabelSearchCardAction label={result.actionLabel} onPress={result.handleActionPress} />
          )}
        </View>
      </View>
    </Card>
  );
}

function LabelSearchCardAction({ label, onPress }: { label?: string; onPress: () => void }) {
  const styles = getStyles(useCustomTheme());
  if (!label) return null;
  return <Button label={label} onPress={onPress} size="sm" style={styles.action} variant="secondary" />;
}

const getStyles = themed(({ spacing }) => ({
  row: { alignItems: 'flex-start', flexDirection: 'row', gap: spacing.baseAndAHalf },
  photo: { height: 96, width: 72 },
  glass: { bottom: spacing.smaller, position: 'absolute', right: spacing.smaller },
  column: { flex: 1, gap: spacing.smaller },
  action: { alignSelf: 'flex-start', marginTop: spacing.smaller },
}));
