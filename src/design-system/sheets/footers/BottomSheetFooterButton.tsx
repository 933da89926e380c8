import { useBottomSheet, type BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import { useIntl } from 'react-intl';

import { testBottomSheetFooterButton } from '@/constants/testIds';

import { Button } from '../../buttons/Button';
import { BottomSheetFooter } from './BottomSheetFooter';
import { footerMessages } from './footerMessages';

type BottomSheetFooterButtonProps = BottomSheetFooterProps & {
  label?: string;
  isLoading?: boolean;
  /** Without it the button closes the sheet. */
  onPress?: () => void;
};

export function BottomSheetFooterButton({ label, isLoading, onPress, ...footerProps }: BottomSheetFooterButtonProps) {
  const { formatMessage } = useIntl();
  const { close } = useBottomSheet();
  return (
    <BottomSheetFooter {...footerProps}>
      <Button
        fullwidth
        label={label || formatMessage(footerMessages.done)}
        loading={isLoading}
        onPress={() => (onPress ? onPress() : close())}
        testID={testBottomSheetFooterButton}
      />
    </BottomSheetFooter>
  );
}
