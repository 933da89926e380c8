import { FormattedMessage } from 'react-intl';

import { Callout } from '@/design-system/callouts/Callout';
import { XButton } from '@/design-system/pressables/XButton';
import { Bold } from '@/design-system/text/Bold';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  identified: { defaultMessage: 'The barcode search identified <barcode></barcode> from your scan.', id: 'YoS8S+K8' },
});

type BarcodeCalloutProps = { barcode: string; endFlow: () => void };

export function BarcodeCallout({ barcode, endFlow }: BarcodeCalloutProps) {
  const { colors } = useCustomTheme();
  return (
    <Callout icon={null} primaryAction={<XButton onPress={endFlow} />}>
      <Text color={colors.gray[700]} variant="bodySmall" weight="medium">
        <FormattedMessage
          {...messages.identified}
          values={{
            barcode: () => (
              <Bold key="barcode" variant="bodySmall">
                {barcode}
              </Bold>
            ),
          }}
        />
      </Text>
    </Callout>
  );
}
