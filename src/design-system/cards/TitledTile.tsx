import type { ReactNode } from 'react';

import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { Tile } from './Tile';

type TitledTileProps = { title: string; caption: string; children: ReactNode };

export function TitledTile({ title, caption, children }: TitledTileProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <Tile style={styles.tile}>
      <Tile.Title text={title} variant="headlineMedium" />
      <Tile.Caption text={caption} variant="bodyMedium" weight="regular" />
      {children}
    </Tile>
  );
}

const getStyles = themed(({ spacing }) => ({ tile: { gap: spacing.base } }));
