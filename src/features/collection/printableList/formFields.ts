import type { MessageDescriptor } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import type { PrintWineListField, PrintWineListForm } from './printWineListForm';

export const FIELD_KINDS = { TEXT: 'text', RADIO: 'radio', CHECKBOX: 'checkbox', DROPDOWN: 'dropdown' } as const;

/** A plain string is the same in every language. */
export type FieldLabel = MessageDescriptor | string;

export type FieldOption = {
  value: PrintWineListForm[PrintWineListField];
  label: FieldLabel;
  /** Which bottles the label counts, and the label to show while their number is unknown. */
  meta?: { scope: 'combined' | 'cellar' | 'pending'; type: 'count'; uncounted: MessageDescriptor };
};

type FieldBase = {
  label: FieldLabel;
  /** For checkboxes only a key: each box is a separate form field, named by its `id`. */
  fieldName: PrintWineListField;
  /** Fields that only matter with certain choices in this one. */
  children?: FormField[];
};

export type DropdownField = FieldBase & { kind: typeof FIELD_KINDS.DROPDOWN; fields: FieldOption[] };

export type CheckboxField = FieldBase & {
  kind: typeof FIELD_KINDS.CHECKBOX;
  fields: { id: PrintWineListField; label: FieldLabel }[];
};

export type FormField =
  DropdownField | CheckboxField | (FieldBase & { kind: typeof FIELD_KINDS.TEXT | typeof FIELD_KINDS.RADIO });

const messages = defineMessages({
  inclusion: { defaultMessage: 'Wines to Include', id: 'FgQRB2Ze' },
  allWines: { defaultMessage: 'All of my wines ({count} bottles)', id: 'Lzt0gxqT' },
  allUncounted: { defaultMessage: 'All of my wines', id: 'uoPAXer8' },
  deliveredWines: { defaultMessage: 'Only my delivered wines ({count} bottles)', id: 'RGdsyVRY' },
  deliveredUncounted: { defaultMessage: 'Only my delivered wines', id: 'IdizH7tN' },
  pendingWines: { defaultMessage: 'Only my wines pending delivery ({count} bottles)', id: 'OCnPSqRq' },
  pendingUncounted: { defaultMessage: 'Only my wines pending delivery', id: 'rbJK59tM' },

  format: { defaultMessage: 'Wine List Format', id: 'nZgPY3f/' },
  hybridFlat: { defaultMessage: 'Traditional wine list (show old-world appellations inline)', id: 'gOp5AP66' },
  hybrid: { defaultMessage: 'Traditional wine list (show old-world appellations as headings)', id: 's8sfMUjN' },
  varietal: { defaultMessage: 'Grouped by varietal', id: 'TNLgu3y7' },
  varietalHeading: { defaultMessage: 'Grouped by varietal (show country and region as headings)', id: '+4sr2h2+' },
  inventoryNoBin: { defaultMessage: 'Grouped by location', id: '7E0vChGW' },
  inventory: { defaultMessage: 'Grouped by location and bin', id: '0ni14gK3' },
  plain: { defaultMessage: 'Alphabetical without headings', id: '4aIwF00Q' },

  font: { defaultMessage: 'Font', id: 'A3jj9z+p' },
  fixedWidth: { defaultMessage: 'Fixed width', id: '6RO8UvOq' },

  sorting: { defaultMessage: 'Sorting and Display', id: 'xVscsJuI' },
  offDryAsDessert: { defaultMessage: 'Sort off-dry white wines with dessert wines', id: 'Av8GbSe4' },
  hideLocale: { defaultMessage: 'Suppress wine locale', id: 'tfTIPUmL' },
  drinkWindow: { defaultMessage: 'Show drinking windows', id: 'SLtSOA9D' },
  sortBySize: { defaultMessage: 'Sort by bottle size', id: '0qEH+EWN' },
  sortByVintage: { defaultMessage: 'Sort by vintage', id: 'lHsA4e8d' },
  breakBeforeHeadings: { defaultMessage: 'Force page break before main headings', id: '4ja7yXHb' },

  price: { defaultMessage: 'Price Display', id: '1J3LPEC8' },
  noPrice: { defaultMessage: 'None', id: '450Fty8l' },
  showPrice: { defaultMessage: 'Show Price', id: 'QpsrZEmL' },
  showRoundedPrice: { defaultMessage: 'Show Price (Rounded Up)', id: 'HzUDoZmV' },
  showValuation: { defaultMessage: 'Show Valuation', id: '4+MjYyqM' },
  showRoundedValuation: { defaultMessage: 'Show Valuation (Rounded Up)', id: 'lq43Y7Tn' },
  formatCurrency: { defaultMessage: 'Suppress currency symbols', id: '9gjOk1oK' },

  quantity: { defaultMessage: 'Show bottle quantity', id: 'RhME2qF4' },
  location: { defaultMessage: 'Show inventory location', id: 'TkNFXLuX' },
  bin: { defaultMessage: 'Show inventory bin', id: 'omGoRn0T' },
  inventoryAlignment: { defaultMessage: 'Inventory Alignment', id: 'o/LvHLUa' },

  ratings: { defaultMessage: 'Show scores from professional reviews and my rating range', id: '57+ieHB3' },
  privateNote: { defaultMessage: 'Show my private notes', id: 'k2CsvYWE' },
  tastingNote: { defaultMessage: 'Show my most recent tasting notes', id: 'gN7j9Ezn' },
  foodPairingTags: { defaultMessage: 'Show my food pairing tags', id: 'j1Njkcqb' },
  noteAlignment: { defaultMessage: 'Note Alignment', id: 'aHS/ur5H' },

  left: { defaultMessage: 'Left', id: 'lJEnpwZj' },
  center: { defaultMessage: 'Center', id: 'QPmWTaH7' },
  right: { defaultMessage: 'Right', id: 'gAnLDP7P' },
  justified: { defaultMessage: 'Justified', id: 'NJejNvra' },
});

export const inclusion: DropdownField = {
  label: messages.inclusion,
  kind: FIELD_KINDS.DROPDOWN,
  fieldName: 'fDelivered',
  fields: [
    {
      value: '',
      label: messages.allWines,
      meta: { scope: 'combined', type: 'count', uncounted: messages.allUncounted },
    },
    {
      value: 1,
      label: messages.deliveredWines,
      meta: { scope: 'cellar', type: 'count', uncounted: messages.deliveredUncounted },
    },
    {
      value: 0,
      label: messages.pendingWines,
      meta: { scope: 'pending', type: 'count', uncounted: messages.pendingUncounted },
    },
  ],
};

export const format: DropdownField = {
  label: messages.format,
  kind: FIELD_KINDS.DROPDOWN,
  fieldName: 'Style',
  fields: [
    { value: 'HybridFlat', label: messages.hybridFlat },
    { value: 'Hybrid', label: messages.hybrid },
    { value: 'Varietal', label: messages.varietal },
    { value: 'VarietalHeading', label: messages.varietalHeading },
    { value: 'InventoryNoBin', label: messages.inventoryNoBin },
    { value: 'Inventory', label: messages.inventory },
    { value: 'Plain', label: messages.plain },
  ],
};

export const font: DropdownField = {
  label: messages.font,
  kind: FIELD_KINDS.DROPDOWN,
  fieldName: 'Font',
  fields: [
    { value: 'sans', label: 'Sans-Serif' },
    { value: 'Roboto', label: 'Roboto (Sans-serif)' },
    { value: 'Muli', label: 'Muli (Sans-serif)' },
    { value: 'serif', label: 'Serif' },
    { value: 'Lora', label: 'Lora (Serif)' },
    { value: 'Neuton', label: 'Neuton (Serif)' },
    { value: 'cursive', label: 'Cursive' },
    { value: 'Handlee', label: 'Handlee (Cursive)' },
    { value: 'Special Elite', label: 'Special Elite (Fixed width)' },
    { value: 'mono', label: messages.fixedWidth },
    { value: 'Oxygen Mono', label: 'Oxygen Mono (Fixed width)' },
    { value: 'Roboto Mono', label: 'Roboto Mono (Fixed width)' },
  ],
};

export const sorting: CheckboxField = {
  label: messages.sorting,
  kind: FIELD_KINDS.CHECKBOX,
  fieldName: 'fOffDryAsDessert',
  fields: [
    { id: 'fOffDryAsDessert', label: messages.offDryAsDessert },
    { id: 'fHideLocale', label: messages.hideLocale },
    { id: 'fDrinkWindow', label: messages.drinkWindow },
    { id: 'fSortBySize', label: messages.sortBySize },
    { id: 'fSortByVintage', label: messages.sortByVintage },
    { id: 'fBreakBeforeHeadings', label: messages.breakBeforeHeadings },
  ],
};

export const price: DropdownField = {
  label: messages.price,
  kind: FIELD_KINDS.DROPDOWN,
  fieldName: 'Price',
  fields: [
    { value: 0, label: messages.noPrice },
    { value: 10, label: messages.showPrice },
    { value: 15, label: messages.showRoundedPrice },
    { value: 20, label: messages.showValuation },
    { value: 25, label: messages.showRoundedValuation },
  ],
  children: [
    {
      label: '',
      kind: FIELD_KINDS.CHECKBOX,
      fieldName: 'fFormatCurrency',
      fields: [{ id: 'fFormatCurrency', label: messages.formatCurrency }],
    },
  ],
};

export const inventory: CheckboxField = {
  label: 'Inventory and Location',
  kind: FIELD_KINDS.CHECKBOX,
  fieldName: 'fQuantity',
  fields: [
    { id: 'fQuantity', label: messages.quantity },
    { id: 'fLocation', label: messages.location },
    { id: 'fBin', label: messages.bin },
  ],
  children: [
    {
      label: messages.inventoryAlignment,
      kind: FIELD_KINDS.DROPDOWN,
      fieldName: 'fBinAtRight',
      fields: [
        { value: -1, label: messages.left },
        { value: 1, label: messages.right },
      ],
    },
  ],
};

export const notesReviews: CheckboxField = {
  label: 'Notes and Reviews',
  kind: FIELD_KINDS.CHECKBOX,
  fieldName: 'fRatings',
  fields: [
    { id: 'fRatings', label: messages.ratings },
    { id: 'fPrivateNote', label: messages.privateNote },
    { id: 'fTastingNote', label: messages.tastingNote },
    { id: 'fFoodPairingTags', label: messages.foodPairingTags },
  ],
  children: [
    {
      label: messages.noteAlignment,
      kind: FIELD_KINDS.DROPDOWN,
      fieldName: 'NoteAlign',
      fields: [
        { value: 'left', label: messages.left },
        { value: 'center', label: messages.center },
        { value: 'right', label: messages.right },
        { value: 'justify', label: messages.justified },
      ],
    },
  ],
};
