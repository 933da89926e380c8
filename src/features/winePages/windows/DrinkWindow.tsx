import { useFormattedDrinkDates, type DrinkingWindow } from '@/widgets/wine/texts/drinkingWindows';

/** A drinking window as plain text, which needs a `Text` around it. */
export const DrinkWindow = ({ BeginConsume, EndConsume }: DrinkingWindow) =>
  useFormattedDrinkDates({ BeginConsume, EndConsume, drinkPrefix: '' });
