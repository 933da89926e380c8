import { ScrollView } from 'react-native';
import { useIntl } from 'react-intl';

import { TitledTile } from '@/design-system/cards/TitledTile';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { defineMessages } from '@/utils/defineMessages';

import { CellarQuantity } from './CellarQuantity';
import { CellarSize } from './CellarSize';
import { Distribution } from './Distribution';
import { DrinkingWindow } from './DrinkingWindow';
import { useColumnWidth } from './useColumnWidth';

const messages = defineMessages({
  sizeTitle: { defaultMessage: 'Cellar Size', id: 'T2/eVFpH' },
  sizeCaption: { defaultMessage: 'Your cellar size over time', id: 'Ra88wtvh' },
  quantityTitle: { defaultMessage: 'Cellar Quantity', id: 'fc7GBlU9' },
  quantityCaption: { defaultMessage: 'Your top picks by category.', id: 'fidG3P7p' },
  distributionTitle: { defaultMessage: 'Cellar Composition', id: 'mwI1rHeW' },
  distributionCaption: { defaultMessage: 'The distribution of your wines.', id: 'cnFe4PJ+' },
  windowTitle: { defaultMessage: 'Drinking Windows', id: '2n3UMlqJ' },
  windowCaption: { defaultMessage: 'Your wines by drinking window.', id: '1J3cCfq7' },
});

const tiles = [
  { title: messages.sizeTitle, caption: messages.sizeCaption, Chart: CellarSize },
  { title: messages.quantityTitle, caption: messages.quantityCaption, Chart: CellarQuantity },
  { title: messages.distributionTitle, caption: messages.distributionCaption, Chart: Distribution },
  { title: messages.windowTitle, caption: messages.windowCaption, Chart: DrinkingWindow },
];

export function MyChartsScreen() {
  const { formatMessage } = useIntl();
  const { spacing } = useCustomTheme();
  const { height } = useTabBarVisibility();
  const width = useColumnWidth();
  return (
    <ScrollView
      contentContainerStyle={{
        alignSelf: 'center',
        gap: spacing.base,
        padding: spacing.padding,
        paddingBottom: spacing.padding + height,
        width,
      }}
    >
      {tiles.map(({ title, caption, Chart }) => (
        <TitledTile caption={formatMessage(caption)} key={title.id} title={formatMessage(title)}>
          <Chart />
        </TitledTile>
      ))}
    </ScrollView>
  );
}
