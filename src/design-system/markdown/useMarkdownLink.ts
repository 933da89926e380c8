import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { crashReporter } from '@/platform/reports/crashReporter';
import { describeError } from '@/utils/describeError';
import { isOpenableLink } from '@/utils/links';

export function useMarkdownLink(analyticsMeta?: AnalyticsMeta) {
  const { track } = useMixpanel();
  return async (target: string) => {
    try {
      if (!isOpenableLink(target)) throw new Error('Not the URL of a page or an e-mail address');
      await openExternalUrl(target);
      track(EVENTS.PRESS_WEB_LINK, {
        link: target,
        action: ACTIONS.PRESS,
        entity: ENTITY.WEBLINK,
        ...analyticsMeta,
      });
    } catch (error) {
      const { message } = describeError(error);
      crashReporter.report('MarkdownText', `Error opening MarkdownText link.\n\nError: ${message}`);
    }
  };
}
