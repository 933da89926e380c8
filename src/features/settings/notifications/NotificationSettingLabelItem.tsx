import { View, type StyleProp, type ViewStyle } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { InnerSectionItem } from './pageSections';

type NotificationSettingLabelItemProps = {
  /** Name in the icon font. */
  icon: string;
  text: string;
  subText: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export function NotificationSettingLabelItem({ icon, text, subText, ...rest }: NotificationSettingLabelItemProps) {
  const { gray } = useCustomTheme().colors;
  return (
    <InnerSectionItem {...rest}>
      <QuorvelIcon color={gray[800]} name={icon} size={24} />
      <View style={FLEX_STYLE}>
        <Text>{text}</Text>
        <Text color={gray[500]} variant="bodySmall">
          {subText}
        </Text>
      </View>
      <QuorvelIcon color={gray[800]} name="CaretRight" size={16} />
    </InnerSectionItem>
  );
}
