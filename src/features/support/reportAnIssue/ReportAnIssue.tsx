import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard, View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { PAYLOAD_TOO_LARGE } from '@/api/client/errorResponses';
import { addTicket } from '@/api/support';
import { ACTIONS, CATEGORIES, CONTAINER_NAME, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { isBusy, useSending } from '@/design-system/forms/useSending';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { Loading } from '@/design-system/scaffolding/Loading';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { json, optional, text } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { getDeviceInfo } from '@/platform/deviceInfo';
import { useDiscardOnClose } from '@/store/drafts/useDiscardOnClose';
import { type DraftToSend, useSavedDraft } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { readId } from '@/utils/parsing/readValue';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

import { AddAttachments } from './AddAttachments';
import { useAttachments } from './useAttachments';

const messages = defineMessages({
  title: { defaultMessage: 'Send Report', id: 'JFkkk1Se' },
  explanation: {
    defaultMessage:
      "Please describe the issue and we'll investigate. To submit a new wine, attach a photo of its front and back label.",
    id: 'krrdrP+z',
  },
  howCanWeHelp: { defaultMessage: 'How can we help?', id: 'zsMxWwPJ' },
  placeholder: { defaultMessage: 'Include specific details about the situation or the wine.', id: 'AQ6Tz3QT' },
  submit: { defaultMessage: 'Submit', id: 'wSZR47Y5' },
  submitted: { defaultMessage: 'Your report has been submitted for review.', id: 'bVj2+Sjp' },
  tooLarge: { defaultMessage: 'Attachment size exceeded', id: 'yeAxFgT6' },
  failed: { defaultMessage: 'Error sending feedback. Please try again, or contact support.', id: 'kXZujYnw' },
});

const MAX_LENGTH = 255;
const ACCEPTED = 'Successfully added ticket.';

const submitMeta = {
  category: CATEGORIES.REPORT,
  action: ACTIONS.PRESS,
  entity: ENTITY.PRIMARY_ACTION,
  screen_name: ROUTES.WINE_DETAILS,
  container_name: CONTAINER_NAME.REPORT_SHEET,
};

const routeParams = {
  reportInformation: optional(json<Record<string, unknown>>((report) => !Array.isArray(report))),
  attachmentUris: optional(text),
};

/** The fields of the report that can be sent: a URL may contain anything. */
function readReport(information: Record<string, unknown> = {}) {
  const isSendable = (value: unknown) => ['string', 'number', 'boolean'].includes(typeof value);
  return Object.fromEntries(Object.entries(information).filter(([, value]) => isSendable(value))) as Record<
    string,
    string | number | boolean
  >;
}

type Report = {
  about: Record<string, string | number | boolean>;
  comments: string;
  attachments: string[];
  draft: DraftToSend;
};

/** Sends the report and closes the sheet. After a failure the sheet keeps everything for a retry. */
function useSubmit({ about, comments, attachments, draft }: Report) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { sendOutcome } = useSnackbar();
  const { status, send } = useSending({ draft, leave: useGoBack() });

  const submit = () => {
    track(EVENTS.PRESS_PRIMARY_ACTION, submitMeta);
    void send({
      async request() {
        const metadata = await getDeviceInfo();
        const response = await addTicket({ ...about, comments, metadata, attachments });
        if (response?.message !== ACCEPTED) throw new Error('The service rejected the report');
      },
      onSent: () => sendOutcome({ type: 'info', message: formatMessage(messages.submitted) }),
      onFailed(error) {
        console.warn('Report not sent', describeError(error));
        const isTooLarge = error instanceof Error && error.message === PAYLOAD_TOO_LARGE;
        sendOutcome({ type: 'error', message: formatMessage(isTooLarge ? messages.tooLarge : messages.failed) });
      },
    });
  };
  return { isSending: isBusy(status), submit };
}

function ReportSheet({ reportInformation, attachmentUris }: ReadParams<typeof routeParams>) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const [about] = useState(() => readReport(reportInformation));
  const draft = useSavedDraft<string>('report', readId(about.iWine) ?? 0);
  const [comments, setComments] = useState(draft.restored ?? '');
  const { attachments, removeAttachment } = useAttachments(attachmentUris);
  const { isSending, submit } = useSubmit({ about, comments, attachments, draft });
  useDiscardOnClose(draft, isSending);

  const send = () => {
    draft.save(comments);
    submit();
  };

  useEffect(() => Keyboard.dismiss(), []);

  return (
    <KeyboardDismiss style={styles.sheet}>
      <BottomSheetScreenHeader title={formatMessage(messages.title)} />
      <SheetScrollView contentContainerStyle={styles.content}>
        <View style={styles.column}>
          <Text color={theme.colors.gray[700]}>{formatMessage(messages.explanation)}</Text>
          {isSending ? (
            <View style={styles.loading}>
              <Loading />
            </View>
          ) : (
            <>
              <InputWithLabel
                analyticsMeta={{ component_name: 'feedback text input' }}
                autoFocus={false}
                blurOnSubmit={false}
                maxLength={MAX_LENGTH}
                onChangeText={setComments}
                placeholder={formatMessage(messages.placeholder)}
                routeName={routeName}
                title={formatMessage(messages.howCanWeHelp)}
                value={comments}
              />
              <AddAttachments attachments={attachments} removeAttachment={removeAttachment} />
            </>
          )}
        </View>
      </SheetScrollView>
      <FooterButton disabled={isSending || !comments} label={formatMessage(messages.submit)} onPress={send} />
    </KeyboardDismiss>
  );
}

export const ReportAnIssue = withRouteParams(routeParams, ReportSheet);

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  content: { padding: spacing.large },
  column: { gap: spacing.large },
  loading: { height: 300 },
}));
