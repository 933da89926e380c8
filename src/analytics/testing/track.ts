/** Mock of `track` from `useMixpanel`. */
export const track = jest.fn();
