/** Receives what components report in a test. */
export const track = jest.fn();
