import { useIntl } from 'react-intl';

import { getMeta } from '@/analytics/getMeta';
import { ModalScreenHeader, type ModalScreenHeaderProps } from '@/design-system/forms/ModalScreenHeader';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { ImportReviewScreenHeader } from '@/features/bulkImports/review/ImportReviewScreenHeader';
import { JsStack } from '@/navigation/JsStack';
import { defineMessages } from '@/utils/defineMessages';
import { BulkEditModeProvider } from '@/widgets/selection/BulkEditModeProvider';

import { useOpenScreenParams } from './useOpenScreenParams';

const messages = defineMessages({
  receipt: { defaultMessage: 'Receipt', id: 'D0tozvBt' },
  editBottles: { defaultMessage: 'Edit Bottles', id: 'Td5x4AP6' },
});

type HeaderProps = { options: Pick<ModalScreenHeaderProps, 'title'>; route: { name: string } };

const reviewHeader = ({ options, route }: HeaderProps) => (
  <ImportReviewScreenHeader analyticsMeta={getMeta(route.name)} title={options.title} />
);

const editorHeader = ({ options, route }: HeaderProps) => (
  <ModalScreenHeader analyticsMeta={getMeta(route.name)} title={options.title} />
);

/** In browsers the card would otherwise grow with its list: all rows would render, and the footer be off-screen. */
const inScreen = { headerMode: 'screen', cardStyle: FLEX_STYLE } as const;

/** The review of an import's lines, and their editor. Both share one bulk-edit mode. */
export function BulkImportLayout() {
  const { formatMessage } = useIntl();
  // If the app starts with the editor, the review is mounted below it and needs the import's id.
  const { importBatchId } = useOpenScreenParams();
  return (
    <BulkEditModeProvider>
      <JsStack initialRouteName="bulkImportReview" screenOptions={inScreen}>
        <JsStack.Screen
          initialParams={{ title: 'Receipt', importBatchId }}
          name="bulkImportReview"
          options={{ title: formatMessage(messages.receipt), header: reviewHeader }}
        />
        <JsStack.Screen
          initialParams={{ title: 'Edit Bottles' }}
          name="editBulkImport"
          options={{
            title: formatMessage(messages.editBottles),
            header: editorHeader,
            presentation: 'modal',
            animation: 'slide_from_bottom',
          }}
        />
      </JsStack>
    </BulkEditModeProvider>
  );
}
