// Stubs for localisation, which needs a device.
export const internationalizeDate = (date: Date) => date.toISOString();
export const validVintage = (year: number) => year >= 1700 && year <= 2100;
