// Take the place of what can't run here: the localisation needs a device, and the text search for rare terms is written
// for a newer release of the phones' engine.
export const internationalizeDate = (date: Date) => date.toISOString();
export const validVintage = (year: number) => year >= 1700 && year <= 2100;

const Fuse = { match: () => ({ isMatch: false }) };
export default Fuse;
