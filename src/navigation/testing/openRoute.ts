/** Receives the routes that components open in a test. */
export const openRoute = jest.fn();
