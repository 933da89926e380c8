import type { Decorator } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { LightTheme } from '@/design-system/theme/LightTheme';
import type { TextVariant } from '@/design-system/theme/typography';
import { Providers } from '@/shell/Providers';

import { NavigationDecorator } from './NavigationDecorator';

const { large } = LightTheme.spacing;

/** For components that need the store, texts or analytics. */
export const inApp: Decorator = (Story) => (
  <Providers>
    <Story />
  </Providers>
);

export const inNavigation: Decorator = (Story) => (
  <NavigationDecorator>
    <Story />
  </NavigationDecorator>
);

type Heading = { variant?: TextVariant; align?: 'center' | 'left' };

export const headed = (title: string, { variant = 'headlineSmall', align = 'center' }: Heading = {}): Decorator =>
  function Headed(Story) {
    return (
      <View style={styles.page}>
        <Text style={{ textAlign: align }} variant={variant}>
          {title}
        </Text>
        <View style={[styles.story, align === 'center' && styles.centred]}>
          <Story />
        </View>
      </View>
    );
  };

export const onWhite: Decorator = (Story) => (
  <View style={styles.white}>
    <Story />
  </View>
);

export const centred: Decorator = (Story) => (
  <View style={[styles.page, styles.middle]}>
    <Story />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: large, padding: large },
  story: { flex: 1 },
  centred: { alignItems: 'center' },
  white: { backgroundColor: 'white', flex: 1 },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
