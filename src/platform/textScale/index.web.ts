/** Constant: browsers zoom texts themselves. New elements would lose the focus, and the role of a card's title. */
export const useTextScale = () => '';
