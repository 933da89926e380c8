/** Stands in for how lists measure themselves: one that is this tall draws all its rows. */
export const measureParentSize = () => ({ x: 0, y: 0, width: 400, height: 20_000 });
export const measureFirstChildLayout = measureParentSize;
export const measureItemLayout = () => ({ x: 0, y: 0, width: 400, height: 100 });

export const { areDimensionsNotEqual } = jest.requireActual(
  '@shopify/flash-list/dist/recyclerview/utils/measureLayout',
);
