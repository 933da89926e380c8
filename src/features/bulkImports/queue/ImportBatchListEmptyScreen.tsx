import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { HeroButtons } from '@/design-system/dialogs/HeroButtons';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useLinking } from '@/navigation/webPages/useLinking';
import { ADD_VIA_RECEIPT_FAQ_URL, BULK_IMPORT_FAQ_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Nothing Ready to Review', id: '4xldx7gU' },
  message: {
    defaultMessage:
      'You do not have anything to review. Learn more about how to upload receipts and spreadsheets to quickly add bottles to your collection.',
    id: '+Upknc7u',
  },
  aboutReceipts: { defaultMessage: 'Learn More About Add via Receipt', id: 'n0MLNMRa' },
  aboutBulkImports: { defaultMessage: 'Learn More About Bulk Imports', id: 'h81zy2kh' },
});

/** Analytics events contain the English label. */
const ARTICLES = [
  {
    text: messages.aboutReceipts,
    label: 'Learn More About Add via Receipt',
    event: EVENTS.PRESS_AVR_LEARN_MORE_LINK,
    link: ADD_VIA_RECEIPT_FAQ_URL,
  },
  {
    text: messages.aboutBulkImports,
    label: 'Learn More About Bulk Imports',
    event: EVENTS.PRESS_BULK_IMPORT_LEARN_MORE_LINK,
    link: BULK_IMPORT_FAQ_URL,
  },
];

export function ImportBatchListEmptyScreen() {
  const { colors } = useCustomTheme();
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { openUrl } = useLinking();

  const buttons = ARTICLES.map(({ text, label, event, link }) => ({
    buttonColor: colors.white,
    label: formatMessage(text),
    onPress: () => {
      track(event, {
        category: CATEGORIES.BULK_ACTION,
        action: ACTIONS.PRESS,
        entity: ENTITY.BUTTON,
        screen_name: ROUTES.BULK_IMPORTS_QUEUE,
        label,
        link,
      });
      void openUrl(link);
    },
    variant: 'secondary' as const,
  }));

  return (
    <EmptyScreen
      buttons={<HeroButtons buttons={buttons} />}
      icon="UploadSimple"
      message={formatMessage(messages.message)}
      title={formatMessage(messages.title)}
    />
  );
}
