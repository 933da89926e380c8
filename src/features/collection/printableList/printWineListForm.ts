import type { CheckBox, PrintWineListOptions } from '@/store/preferences/printWineList';

/** Query parameters of the web page that prints the list, with its names and in its order. */
export type PrintWineListForm = {
  fShowInventory: 1;
  fDelivered: PrintWineListOptions['delivered'];
  Style: PrintWineListOptions['style'];
  Font: PrintWineListOptions['font'];
  fOffDryAsDessert: CheckBox;
  fHideLocale: CheckBox;
  fDrinkWindow: CheckBox;
  fSortBySize: CheckBox;
  fSortByVintage: CheckBox;
  fBreakBeforeHeadings: CheckBox;
  Price: PrintWineListOptions['price']['display'];
  fFormatCurrency: CheckBox;
  fQuantity: CheckBox;
  fLocation: CheckBox;
  fBin: CheckBox;
  fBinAtRight: CheckBox;
  fRatings: CheckBox;
  fPrivateNote: CheckBox;
  fTastingNote: CheckBox;
  fFoodPairingTags: CheckBox;
  NoteAlign: PrintWineListOptions['notes']['alignment'];
};

export type PrintWineListField = keyof PrintWineListForm;

export const toForm = ({
  delivered,
  style,
  font,
  sorting,
  price,
  inventory,
  notes,
}: PrintWineListOptions): PrintWineListForm => ({
  fShowInventory: 1,
  fDelivered: delivered,
  Style: style,
  Font: font,
  fOffDryAsDessert: sorting.offDryAsDessert,
  fHideLocale: sorting.hideLocale,
  fDrinkWindow: sorting.drinkWindow,
  fSortBySize: sorting.sortBySize,
  fSortByVintage: sorting.sortByVintage,
  fBreakBeforeHeadings: sorting.breakBeforeHeadings,
  Price: price.display,
  fFormatCurrency: price.formatCurrency,
  fQuantity: inventory.quantity,
  fLocation: inventory.location,
  fBin: inventory.bin,
  fBinAtRight: inventory.binAlignment,
  fRatings: notes.ratings,
  fPrivateNote: notes.privateNote,
  fTastingNote: notes.tastingNote,
  fFoodPairingTags: notes.foodPairingTags,
  NoteAlign: notes.alignment,
});

export const toPreferences = (form: PrintWineListForm): PrintWineListOptions => ({
  delivered: form.fDelivered,
  style: form.Style,
  font: form.Font,
  sorting: {
    offDryAsDessert: form.fOffDryAsDessert,
    hideLocale: form.fHideLocale,
    drinkWindow: form.fDrinkWindow,
    sortBySize: form.fSortBySize,
    sortByVintage: form.fSortByVintage,
    breakBeforeHeadings: form.fBreakBeforeHeadings,
  },
  price: { display: form.Price, formatCurrency: form.fFormatCurrency },
  inventory: {
    quantity: form.fQuantity,
    location: form.fLocation,
    bin: form.fBin,
    binAlignment: form.fBinAtRight,
  },
  notes: {
    ratings: form.fRatings,
    privateNote: form.fPrivateNote,
    tastingNote: form.fTastingNote,
    foodPairingTags: form.fFoodPairingTags,
    alignment: form.NoteAlign,
  },
});

/** Fields that have no effect, because the list won't show what they format. */
export function getFieldsWithoutEffect(form: PrintWineListForm): PrintWineListField[] {
  const isNoneOn = (...boxes: CheckBox[]) => boxes.every((box) => box === -1);
  const idle: [PrintWineListField, boolean][] = [
    ['fFormatCurrency', form.Price === 0],
    ['fBinAtRight', isNoneOn(form.fQuantity, form.fLocation, form.fBin)],
    ['NoteAlign', isNoneOn(form.fRatings, form.fTastingNote, form.fFoodPairingTags, form.fPrivateNote)],
  ];
  return idle.flatMap(([field, isIdle]) => (isIdle ? field : []));
}
