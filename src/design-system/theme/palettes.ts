export type Palette = Readonly<Record<900 | 800 | 700 | 600 | 500 | 400 | 300 | 200 | 100 | 50, string>>;

/** The colour of the brand. */
export const rose: Palette = {
  900: '#5A2330',
  800: '#773344',
  700: '#94465A',
  600: '#B15C71',
  500: '#CE748B',
  400: '#FFA6BC',
  300: '#FFC1D0',
  200: '#FFDBE4',
  100: '#FFEFF2',
  50: '#FFF6F8',
};

export const khaki: Palette = {
  900: '#55544F',
  800: '#5F5E58',
  700: '#6C6A64',
  600: '#85837C',
  500: '#908F87',
  400: '#B3B0A6',
  300: '#CECBBF',
  200: '#EBE9E4',
  100: '#F6F5F0',
  50: '#F6F5F3',
};

export const gray: Palette = {
  900: '#18181B',
  800: '#27272A',
  700: '#3F3F46',
  600: '#52525B',
  500: '#71717A',
  400: '#94949E',
  300: '#E4E4E7',
  200: '#ECECEE',
  100: '#F4F4F5',
  50: '#FAFAFA',
};

/** @public */
export const purple: Palette = {
  900: '#3D3049',
  800: '#534362',
  700: '#6A577C',
  600: '#816C95',
  500: '#9982AF',
  400: '#B199C8',
  300: '#CAB1E2',
  200: '#E3CAFB',
  100: '#F1E3FF',
  50: '#FCFAFF',
};

export const green: Palette = {
  900: '#435434',
  800: '#596E46',
  700: '#6F8759',
  600: '#86A16D',
  500: '#9DBA83',
  400: '#B5D49A',
  300: '#CEEDB1',
  200: '#E0FFC4',
  100: '#EEFFDF',
  50: '#FCFFF9',
};

export const blue: Palette = {
  900: '#1C2C43',
  800: '#2C4160',
  700: '#3E587D',
  600: '#52709A',
  500: '#6989B7',
  400: '#82A4D4',
  300: '#9DC0F2',
  200: '#BDD7FB',
  100: '#DBEAFF',
  50: '#F6FAFF',
};

export const red: Palette = {
  900: '#7F1D1D',
  800: '#991B1B',
  700: '#B91C1C',
  600: '#DC2626',
  500: '#EF4444',
  400: '#F87171',
  300: '#FCA5A5',
  200: '#FECACA',
  100: '#FEE2E2',
  50: '#FEF2F2',
};

export const success: Palette = {
  900: '#14532D',
  800: '#166534',
  700: '#15803D',
  600: '#16A34A',
  500: '#22C55E',
  400: '#4ADE80',
  300: '#86EFAC',
  200: '#BBF7D0',
  100: '#DCFCE7',
  50: '#F0FDF4',
};
