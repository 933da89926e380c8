// Stubs for what can't run here: localisation needs a device, and Fuse.js, which the search uses for terms of several
// words, needs a newer release of Hermes.
export const internationalizeDate = (date: Date) => date.toISOString();
export const validVintage = (year: number) => year >= 1700 && year <= 2100;

const Fuse = { match: () => ({ isMatch: false }) };
export default Fuse;
