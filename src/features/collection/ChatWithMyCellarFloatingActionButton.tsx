import { ExperimentalFeatures } from '@/constants/profile';
import { ROUTES } from '@/constants/routes';
import { StaticFloatingActionButton } from '@/design-system/buttons/floating/StaticFloatingActionButton';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectFeatureMemberships } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';

const LABEL = 'chat with cellar';

/** Opens the chat about the cellar, for members who have the assistant and its chat. */
export function ChatWithMyCellarFloatingActionButton() {
  const openRoute = useOpenRoute();
  const { TOLVANE, TOLVANE_CELLAR } = ExperimentalFeatures;
  const memberships = useAppSelector(selectFeatureMemberships);
  const canChat = [TOLVANE, TOLVANE_CELLAR].every((name) => memberships?.[name]?.isEnabled);
  if (!canChat) return null;
  return <StaticFloatingActionButton accessibilityLabel={LABEL} onPress={() => openRoute(ROUTES.CELLAR_CHAT)} />;
}
