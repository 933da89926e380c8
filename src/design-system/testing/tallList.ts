const TALL = { x: 0, y: 0, width: 400, height: 20_000 };

/** Mocks the measurements of lists: one this tall renders all its rows. */
export const measureParentSize = () => ({ ...TALL });
export const measureFirstChildLayout = () => ({ ...TALL });
export const measureItemLayout = () => ({ ...TALL, height: 100 });

export const { areDimensionsNotEqual } = jest.requireActual(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
);
