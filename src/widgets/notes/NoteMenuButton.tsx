import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import type { ActivityPost } from '@/constants/activity';
import { ROUTES } from '@/constants/routes';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import type { ActionMenuItemProps } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';

type NoteMenuButtonProps = {
  accessibilityLabel: string;
  options: ActionMenuItemProps[];
  isAuthor?: boolean;
  /** The button's name in analytics. */
  entity: string;
  variant?: ActivityPost;
  /** The sheet's name in analytics. */
  containerName: string;
  testID?: string;
};

/** Opens the menu of a tasting note or a comment, at the top corner of its card. */
export function NoteMenuButton({
  accessibilityLabel,
  options,
  isAuthor = false,
  entity,
  variant,
  containerName,
  testID,
}: NoteMenuButtonProps) {
  const { track } = useMixpanel();
  const readRoute = useReadRoute();
  const { open } = useSelectSheet({
    type: 'ActionMenu',
    options,
    analyticsMeta: {
      category: CATEGORIES.REVIEWS,
      // Analytics expect this name on every screen.
      screen_name: ROUTES.WINE_DETAILS,
      container_name: containerName,
    },
  });

  const openMenu = () => {
    track(EVENTS.PRESS_REVIEW_CARD_BUTTON, {
      category: CATEGORIES.REVIEWS,
      action: ACTIONS.PRESS,
      entity,
      screen_name: readRoute().pathName,
      label: 'more',
      isMyReview: isAuthor,
      ...(variant && { variant }),
    });
    open();
  };

  return (
    <ThreeDotsButton
      accessibilityLabel={accessibilityLabel}
      isTop
      isTrailing
      onPress={openMenu}
      {...(testID && { testID })}
    />
  );
}
