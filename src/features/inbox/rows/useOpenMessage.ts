import type { InboxMessage } from '@/api/records/inboxMessage';
import { ROUTES } from '@/constants/routes';
import { resolveAppPath } from '@/navigation/links/resolveAppPath';
import { useOpenLink } from '@/navigation/links/useOpenLink';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useLinking } from '@/navigation/webPages/useLinking';
import { isOpenableLink } from '@/utils/links';

/** Opens the target of the message: a screen of the app, a web page or its own body. `undefined` if there is none. */
export function useOpenMessage({ content: { html, payload } }: InboxMessage): (() => void) | undefined {
  const openRoute = useOpenRoute();
  const openLink = useOpenLink();
  const { openUrl } = useLinking();
  const link = payload.link ?? '';
  if (resolveAppPath(link)) return () => openLink(link);
  if (isOpenableLink(link)) return () => void openUrl(link);
  return html.trim() ? () => openRoute(ROUTES.IN_APP_MESSAGE, { html }) : undefined;
}
