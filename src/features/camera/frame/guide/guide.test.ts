import { getCameraSizes } from './getCameraSizes';
import { getRectangularGuide, MODE_SWITCH } from './getRectangularGuide';
import { getMaskPath } from './maskPaths';

it.each([
  ['a full picture', 390, 844, 844, [137.32, 520, 186.68]],
  ['a full picture that takes up some of header and footer', 412, 720, 690, [41.93, 549.33, 98.73]],
  ['the remaining space, if no full picture fits', 820, 1180, 1180, [70.8, 1009.2, 100]],
])('sizes the camera for %s', (_, width, height, viewHeight, expected) => {
  const { headerHeight, cameraHeight, footerHeight } = getCameraSizes({ window: { width, height }, viewHeight });
  expect([headerHeight, cameraHeight, footerHeight].map((size) => Math.round(size * 100) / 100)).toEqual(expected);
});

it.each([
  ['for codes', 390, true, { x: 28, y: 195, width: 310, height: 130 }],
  ['for labels', 390, false, { x: 28, y: 20, width: 310, height: 390 }],
  ['on wide screens', 780, false, { x: 40, y: 20, width: 700, height: 390 }],
])('places the guide %s', (_, windowWidth, isBarcodeMode, expected) => {
  expect(getRectangularGuide({ windowWidth, leftInset: 0, cameraHeight: 520, isBarcodeMode })).toMatchObject(expected);
});

it('places the guide for labels above the mode switch on small phones', () => {
  const cameraHeight = 400;
  const guide = getRectangularGuide({ windowWidth: 300, leftInset: 0, cameraHeight, isBarcodeMode: false });
  const switchTop = cameraHeight - MODE_SWITCH.margin - MODE_SWITCH.height;
  expect(switchTop - (guide.y + guide.height + 2 * guide.radius)).toBe(16);
});

it('cuts the guide with its rounded corners out of the mask', () => {
  const guide = { x: 28, y: 195, width: 310, height: 130, radius: 12 };
  expect(getMaskPath({ width: 390, height: 844 }, guide)).toBe(
    'M0 0V844H390V0Z' +
      'M40 195h310c0 0 12 0 12 12v130c0 0 0 12 -12 12' +
      'h-310c0 0 -12 0 -12 -12v-130c0 0 0 -12 12 -12Z',
  );
});
