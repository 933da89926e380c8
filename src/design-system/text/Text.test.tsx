import { act, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { LightTheme } from '../theme/LightTheme';
import { Bold } from './Bold';
import { getTextStyle, type TextAppearance } from './getTextStyle';
import { Text } from './Text';
import { TextScaleProvider } from './TextScale';

it.each<[string, TextAppearance, object]>([
  ['a variant', { variant: 'bodyMedium' }, { fontFamily: 'Inter_400Regular', fontSize: 14, lineHeight: 20 }],
  ['a weight', { variant: 'bodyMedium', weight: 'bold' }, { fontFamily: 'Inter_700Bold' }],
  ['no weight in headlines', { variant: 'headlineMedium', weight: 'bold' }, { fontFamily: 'Lora_600SemiBold' }],
  ['a weight in displays', { variant: 'displaySmall', weight: 'bold' }, { fontFamily: 'Inter_700Bold' }],
  [
    'the size and colour of a style',
    { variant: 'bodySmall', color: 'red', style: [{ fontSize: 20 }, { color: 'blue' }] },
    { fontSize: 20, lineHeight: 16, color: 'blue' },
  ],
  [
    'the face of a weight instead of that of a style',
    { variant: 'bodySmall', weight: 'italic', style: { fontFamily: 'Other' } },
    { fontFamily: 'Lora_400Regular_Italic' },
  ],
])('applies %s', (_, appearance, expected) => {
  expect(getTextStyle(appearance)).toMatchObject(expected);
});

it('never sets a font weight, which would change the selected face', () => {
  expect(getTextStyle({ variant: 'titleLarge', weight: 'bold', style: { fontWeight: '700' } })).not.toHaveProperty(
    'fontWeight',
  );
  expect(LightTheme.fonts.titleLarge.fontWeight).toBe('700');
});

it('decodes HTML entities from the service, also in nested texts', () => {
  render(
    <Text accessibilityLabel="Ch&#226;teau" testID="text">
      Ch&#226;teau {2015} <Bold>&#xE9;t&#233;</Bold>
    </Text>,
  );
  expect(screen.getByTestId('text')).toHaveTextContent('Château 2015 été');
  expect(screen.getByLabelText('Château')).toBeOnTheScreen();
  render(<Text testID="sent">{['Ros&#233; ', 3]}</Text>);
  expect(screen.getByTestId('sent')).toHaveTextContent('Rosé 3');
});

it('follows the text size of the system up to a limit', () => {
  render(<Text testID="text">Cellar</Text>);
  expect(screen.getByTestId('text').props.maxFontSizeMultiplier).toBe(2.143);
});

it('remounts when the text size of the system changes', () => {
  render(<Text testID="text">Cellar</Text>, { wrapper: TextScaleProvider });
  const text = screen.getByTestId('text');
  act(() => Dimensions.set({ window: { ...Dimensions.get('window'), fontScale: 1.3 } }));
  expect(screen.getByTestId('text')).not.toBe(text);
});
