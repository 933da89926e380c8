import { View } from 'react-native';
import { FormattedMessage } from 'react-intl';

import { NO_LABEL_MATCH } from '@/constants/search';
import { Callout } from '@/design-system/callouts/Callout';
import { XButton } from '@/design-system/pressables/XButton';
import { Bold } from '@/design-system/text/Bold';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  identified: {
    defaultMessage: 'The label search identified <searchTerm></searchTerm> from your image.',
    id: 'NwVsNe0y',
  },
  unidentified: {
    defaultMessage: "We can't identify a wine from your label. Try typing the wine name above or submit a new image.",
    id: 'cFof7lgK',
  },
});

type LabelImageCalloutProps = {
  /** The photo that was searched with. */
  imageUri?: string;
  labelSearchTerm?: string;
  endFlow: () => void;
};

export function LabelImageCallout({ imageUri, labelSearchTerm, endFlow }: LabelImageCalloutProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const isIdentified = !!labelSearchTerm && labelSearchTerm !== NO_LABEL_MATCH;
  return (
    <Callout icon={null} primaryAction={<XButton onPress={endFlow} />}>
      <View style={styles.row}>
        <WineImage style={styles.photo} uri={imageUri} />
        <Text color={colors.gray[700]} style={styles.text} variant="bodySmall" weight="medium">
          {isIdentified ? (
            <FormattedMessage
              {...messages.identified}
              values={{
                searchTerm: () => (
                  <Bold key="searchTerm" variant="bodySmall">
                    {labelSearchTerm}
                  </Bold>
                ),
              }}
            />
          ) : (
            <FormattedMessage {...messages.unidentified} />
          )}
        </Text>
      </View>
    </Callout>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.baseAndAHalf },
  photo: { height: 64, width: 46 },
  text: { flex: 1 },
}));
