import type { InboxMessage } from '@/api/records/inboxMessage';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { readRouteAddress } from '@/navigation/opening/readRouteAddress';
import { useLinking } from '@/navigation/webPages/useLinking';
import { isOpenableLink } from '@/utils/links';

/** Opens what the message leads to: a screen of the app, a web page or its own body. Nothing when there is none of them. */
export function useOpenMessage({ content: { html, payload } }: InboxMessage): (() => void) | undefined {
  const openRoute = useOpenRoute();
  const { openUrl } = useLinking();
  const link = payload.link ?? '';
  const screen = link ? readRouteAddress(link) : undefined;
  if (screen) return () => openRoute(screen.route, screen.params);
  if (isOpenableLink(link)) return () => void openUrl(link);
  return html.trim() ? () => openRoute(ROUTES.IN_APP_MESSAGE, { html }) : undefined;
}
