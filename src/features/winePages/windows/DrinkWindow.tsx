import { useFormattedDrinkDates, type DrinkingWindow } from '@/widgets/wine/texts/drinkingWindows';

/** The bare text of a drinking window; goes into a text element. */
export const DrinkWindow = ({ BeginConsume, EndConsume }: DrinkingWindow) =>
  useFormattedDrinkDates({ BeginConsume, EndConsume, drinkPrefix: '' });
