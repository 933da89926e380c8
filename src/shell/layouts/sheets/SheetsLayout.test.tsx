import { renderHook } from '@testing-library/react-native';
import { readdirSync } from 'node:fs';
import type { ReactElement } from 'react';

import { SheetsLayout } from './SheetsLayout';

it('defines a screen for each sheet', () => {
  const rows: ReactElement<{ name: string }>[] = renderHook(SheetsLayout).result.current.props.children;
  const sheets = rows.map(({ props }) => props.name).filter((name) => name.startsWith('(sheets)/'));
  const files = readdirSync('src/app/(authed)/(sheets)').map((file) => `(sheets)/${file.replace('.tsx', '')}`);
  expect(sheets.sort()).toEqual(files.sort());
});
