/** Check boxes of the printable wine list as its web page reads them: 1 on, -1 off. */
export type CheckBox = 1 | -1;

export type PrintWineListOptions = {
  /** "" all wines, 1 only delivered ones, 0 only those pending delivery. */
  delivered: '' | 0 | 1;
  style: 'HybridFlat' | 'Hybrid' | 'Varietal' | 'VarietalHeading' | 'InventoryNoBin' | 'Inventory' | 'Plain';
  font:
    | 'sans'
    | 'Roboto'
    | 'Muli'
    | 'serif'
    | 'Lora'
    | 'Neuton'
    | 'cursive'
    | 'Handlee'
    | 'Special Elite'
    | 'mono'
    | 'Oxygen Mono'
    | 'Roboto Mono';
  sorting: Record<
    'offDryAsDessert' | 'hideLocale' | 'drinkWindow' | 'sortBySize' | 'sortByVintage' | 'breakBeforeHeadings',
    CheckBox
  >;
  price: {
    /** None, price, price rounded up, valuation, valuation rounded up. */
    display: 0 | 10 | 15 | 20 | 25;
    /** Suppresses the currency symbols. */
    formatCurrency: CheckBox;
  };
  /** `binAlignment`: -1 left, 1 right. */
  inventory: Record<'quantity' | 'location' | 'bin' | 'binAlignment', CheckBox>;
  notes: Record<'ratings' | 'privateNote' | 'tastingNote' | 'foodPairingTags', CheckBox> & {
    alignment: 'left' | 'center' | 'right' | 'justify';
  };
};

export const initialPrintWineList: PrintWineListOptions = {
  delivered: 1,
  style: 'HybridFlat',
  font: 'sans',
  sorting: {
    offDryAsDessert: -1,
    hideLocale: -1,
    drinkWindow: -1,
    sortBySize: -1,
    sortByVintage: -1,
    breakBeforeHeadings: -1,
  },
  price: { display: 0, formatCurrency: -1 },
  inventory: { quantity: 1, location: -1, bin: -1, binAlignment: -1 },
  notes: { ratings: -1, privateNote: -1, tastingNote: -1, foodPairingTags: -1, alignment: 'left' },
};
