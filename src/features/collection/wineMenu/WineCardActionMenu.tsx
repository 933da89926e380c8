import { use } from 'react';
import { StyleSheet } from 'react-native';

import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';

import { WineMenuContext, type WineOfMenu } from './WineMenuProvider';

const OPEN_MENU = 'open wine card action menu';

type WineCardActionMenuProps = WineOfMenu & { accessibilityHint?: string; testID?: string };

export function WineCardActionMenu({ accessibilityHint, testID, ...wine }: WineCardActionMenuProps) {
  const openMenu = use(WineMenuContext);
  return (
    <ThreeDotsButton
      accessibilityHint={accessibilityHint}
      accessibilityLabel={OPEN_MENU}
      accessibilityRole="menu"
      isTop
      isTrailing
      onPress={() => openMenu(wine)}
      style={styles.corner}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({ corner: { position: 'absolute', right: 0, top: 0 } });
