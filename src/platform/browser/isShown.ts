/** Safari can tell by itself from 17.4 on. */
export const isShown = (element: Element): boolean =>
  (element as Partial<Element>).checkVisibility
    ? element.checkVisibility({ visibilityProperty: true })
    : element.getClientRects().length > 0 && getComputedStyle(element).visibility === 'visible';
