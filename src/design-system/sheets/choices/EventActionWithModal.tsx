import { View } from 'react-native';

import { withConfirmationModal } from '../../dialogs/ConfirmationModalProvider';
import { SelectableList } from '../../lists/SelectableList';
import { SelectableListAndTextInput } from '../../lists/SelectableListAndTextInput';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { ActionMenu } from './ActionMenu';
import { EventActionHeader } from './EventActionHeader';
import type { SelectSheetRequest } from './SelectSheetRequest';
import { SheetBottlesList } from './SheetBottlesList';
import { SheetScrollView } from '../SheetScrollView';
import { useScrollToSelection } from './useScrollToSelection';
import { useSheetEvents, type Choice } from './useSheetEvents';

type EventActionProps = SelectSheetRequest & { close: () => void };

/** Content of the shared sheet. */
function EventAction({ close, ...request }: EventActionProps) {
  const styles = getStyles(useCustomTheme());
  const scrollView = useScrollToSelection(request);
  const sendChoice = useSheetEvents(request);
  const { title, headerRightContent, customContainerStyle, closeSheet } = request;

  const choose = (choice: Choice) => {
    (request.onSelect as ((choice: Choice) => void) | undefined)?.(choice);
    sendChoice(choice);
    if (closeSheet) close();
  };

  const renderBody = () => {
    switch (request.type) {
      case 'BottleSelection':
        return <SheetBottlesList {...request} onChange={choose} />;
      case 'ActionMenu':
        return (
          <ActionMenu
            headerComponent={request.headerComponent}
            isForOneChoice={closeSheet}
            onSelect={choose}
            options={request.options ?? []}
          />
        );
      case 'SelectListAndTextInput':
        return <SelectableListAndTextInput {...request} addNew={request.addNew ?? true} onChange={choose} />;
      default: {
        const { ListComponent = SelectableList, ...listProps } = request;
        return <ListComponent {...listProps} onChange={choose} />;
      }
    }
  };

  const hasHeader = !!title || !!headerRightContent;
  const isEdgeToEdge = request.type === 'BottleSelection' || (request.type === 'ActionMenu' && request.headerComponent);
  return (
    <View style={[styles.content, !isEdgeToEdge && styles.insets]} testID="event-action-sheet">
      {hasHeader && (
        <View style={!!isEdgeToEdge && styles.insets}>
          <EventActionHeader right={headerRightContent?.()} title={title} />
        </View>
      )}
      {request.type === 'BottleSelection' ? (
        renderBody()
      ) : (
        <SheetScrollView
          contentContainerStyle={customContainerStyle ?? (title ? styles.listBelowTitle : styles.list)}
          hasBottomInset={hasHeader && !request.footerComponent}
          ref={scrollView}
        >
          {renderBody()}
          {hasHeader && !!request.footerComponent && <View style={styles.headerHeight} />}
        </SheetScrollView>
      )}
    </View>
  );
}

/** With its own confirmation dialog, for what callers render inside the sheet. */
export const EventActionWithModal = withConfirmationModal(EventAction);

const getStyles = themed(({ colors, spacing }) => ({
  // `flexShrink`: see `Sheet`.
  content: { backgroundColor: colors.white, flex: 1, flexShrink: 1 },
  insets: { paddingHorizontal: spacing.large },
  list: { paddingBottom: 40 },
  listBelowTitle: { paddingBottom: 70 },
  // A sheet that fits its content only measures the list: without this, the header would push the last row behind the
  // footer.
  headerHeight: { height: 44 },
}));
