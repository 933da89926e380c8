import { useDisableButtons } from '@/design-system/forms/disabledButtons';
import { formStyles } from '@/design-system/forms/formStyles';

import type { useWine } from '../useWine';
import { WineData } from './WineData';

type WineOfFormProps = Pick<ReturnType<typeof useWine>, 'card'> & {
  iWine: number;
  /** Whether a press opens the wine's details. */
  pressable?: boolean;
};

/** The wine that a form is about. Disables the form's buttons until the wine is known. */
export function WineOfForm({ iWine, card, pressable }: WineOfFormProps) {
  useDisableButtons(!!card.loadState);
  return <WineData {...card} fullwidth iWine={iWine} pressable={pressable} style={formStyles.wineContext} />;
}
