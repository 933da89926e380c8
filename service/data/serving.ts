/** Type of wine for a meal, by keyword. The first match wins. */
export const MEALS: [dishes: RegExp, type: string][] = [
  [/\b(chocolate|cake|pie|dessert|pudding|ice cream|walnut|blue cheese|stilton)/i, 'Fortified'],
  [/\b(oyster|caviar|crisps|chips|popcorn|nuts|canap|aperitif|birthday)/i, 'Sparkling'],
  [/\b(salad|tomato|prawn|shrimp|tuna|barbecued vegetables|picnic|paella)/i, 'Rosé'],
  [
    /\b(fish|trout|salmon|cod|sole|sushi|lobster|crab|mussel|scallop|seafood|chicken|turkey|veal|asparagus|risotto|quiche|egg|goat|curry|thai|soup|vegetable)/i,
    'White',
  ],
  [
    /\b(lamb|beef|steak|burger|barbecue|bbq|duck|goose|game|venison|boar|rabbit|pork|sausage|ham|stew|roast|mushroom|pizza|pasta|spaghetti|lasagne|lasagna|cheese|chili)/i,
    'Red',
  ],
];

export const HOW_TO_SERVE: Record<string, string> = {
  Sparkling: 'Well chilled, 7 °C',
  White: 'Chilled, 10 °C',
  Rosé: 'Chilled, 10 °C',
  Orange: 'Cool, 13 °C',
  Red: 'Decant an hour before, 17 °C',
  Fortified: 'Cool, 15 °C',
};

/** From light to heavy. */
export const VARIETALS_BY_BODY = [
  'Champagne Blend',
  'Riesling',
  'Grüner Veltliner',
  'Sauvignon Blanc',
  'Chardonnay',
  'Grenache',
  'Rkatsiteli',
  'Pinot Noir',
  'Tempranillo',
  'Merlot',
  'Sangiovese',
  'Merlot Blend',
  'Nebbiolo',
  'Zinfandel',
  'Syrah',
  'Cabernet Sauvignon',
  'Cabernet Blend',
  'Port Blend',
];

/** Maps words for places in members' questions to the place names in the wines' data. */
export const PLACE_NAMES: [words: RegExp, place: string][] = [
  [/\b(united states( of america)?|u\.s\.(a\b)?|america|american)(?!\w)/i, 'USA'],
  [/\b(california|australia|austria|georgia)n\b/i, '$1'],
  [/\bfrench\b/i, 'France'],
  [/\bitalian\b/i, 'Italy'],
  [/\bspanish\b/i, 'Spain'],
  [/\bportuguese\b/i, 'Portugal'],
];
