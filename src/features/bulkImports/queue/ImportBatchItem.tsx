import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { ImportBatch } from '@/api/records/bulkImport';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { scaleIconSize } from '@/design-system/icons/iconSizes';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useInternationalizedDate } from '@/store/preferences/useInternationalizedDate';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';

const messages = defineMessages({
  receipt: { defaultMessage: 'Your receipt', id: 'I2rjk3jO' },
  spreadsheet: { defaultMessage: 'Your bulk import', id: '55FFJsqp' },
  isReady: { defaultMessage: 'is ready to review', id: '0ErpFFvT' },
  review: { defaultMessage: 'Review', id: 'R+J5oxt1' },
});

const RECEIPT = 'BRISK';
const ICON_SIZE = 20;
const MAX_ROW_FONT_SCALE = 1.3;
const SPACE = ' ';

type ImportBatchItemProps = Pick<ImportBatch, 'CreatedDate' | 'ImportBatchId' | 'Source'>;

export function ImportBatchItem({ CreatedDate, ImportBatchId, Source }: ImportBatchItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const date = useInternationalizedDate(parseCalendarDay(CreatedDate));
  const isReceipt = !Source || Source === RECEIPT;
  const source = formatMessage(isReceipt ? messages.receipt : messages.spreadsheet);
  const isReady = formatMessage(messages.isReady);

  const review = () => {
    track(EVENTS.PRESS_ROW, {
      screen_name: ROUTES.BULK_IMPORTS_QUEUE,
      category: CATEGORIES.BULK_ACTION,
      action: ACTIONS.PRESS,
      entity: ENTITY.ROW,
      label: `${source} ${isReady}`,
      id: ImportBatchId,
    });
    openRoute(ROUTES.BULK_IMPORT_REVIEW, { importBatchId: ImportBatchId });
  };

  return (
    <View style={styles.row}>
      <View style={styles.badge}>
        <QuorvelIcon accessible={false} name={isReceipt ? 'Receipt' : 'Table'} size={ICON_SIZE} />
      </View>
      <View style={styles.texts}>
        <Text maxFontSizeMultiplier={MAX_ROW_FONT_SCALE} variant="bodySmall">
          <Text maxFontSizeMultiplier={MAX_ROW_FONT_SCALE} variant="bodySmall" weight="semibold">
            {source}
          </Text>
          {SPACE}
          {isReady}
        </Text>
        <Text color={theme.colors.gray[500]} maxFontSizeMultiplier={MAX_ROW_FONT_SCALE} variant="labelSmall">
          {date}
        </Text>
      </View>
      <Button
        // Distinguishes the buttons of several imports.
        accessibilityHint={`${source}, ${date}`}
        label={formatMessage(messages.review)}
        onPress={review}
        size="sm"
      />
    </View>
  );
}

const badgeEdge = scaleIconSize(ICON_SIZE) + 12;

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.baseAndAHalf,
    padding: spacing.large,
  },
  badge: {
    alignItems: 'center',
    backgroundColor: colors.gray[100],
    borderRadius: badgeEdge / 2,
    height: badgeEdge,
    justifyContent: 'center',
    width: badgeEdge,
  },
  texts: { flex: 1, gap: spacing.smaller, minWidth: 140 },
}));
