/** A browser remembers one step of each turn for the way back: a second one waits for the next. */
export const nextTurn = (openScreen: () => unknown) => void setTimeout(openScreen);
