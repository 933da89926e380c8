import { useIntl } from 'react-intl';
import { Divider } from 'react-native-paper';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LinkListItem } from '@/design-system/cards/LinkListItem';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { RowList } from '@/design-system/lists/RowList';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useLinking } from '@/navigation/webPages/useLinking';
import { defineMessages } from '@/utils/defineMessages';

import table from './notices.json';
import { readNotices } from './readNotices';

const messages = defineMessages({ row: { defaultMessage: '{name} v.{version}', id: '0JqqfM/3' } });

const notices = readNotices(table);

export function LicenseScreen() {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const { height } = useTabBarVisibility();
  const { bottom } = useSafeAreaInsets();
  const { openUrl } = useLinking();
  return (
    <RowList
      contentContainerStyle={{ paddingBottom: height || bottom }}
      data={notices}
      ItemSeparatorComponent={Divider}
      keyExtractor={({ name }) => name}
      renderItem={({ item: { name, version, licenseUrl } }) => (
        <LinkListItem
          label={formatMessage(messages.row, { name, version })}
          onPress={() => void openUrl(licenseUrl)}
          rightIcon={<QuorvelIcon name="ArrowSquareIn" size={18} />}
          style={styles.row}
        />
      )}
      style={styles.list}
    />
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  list: { backgroundColor: colors.white },
  row: { alignSelf: 'center', maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH, paddingHorizontal: spacing.large },
}));
