import { placeInTab, stripRouterParams } from './pageUrls';

it.each([
  ['/home', '/home'],
  ['/w?5', '/w?5'],
  ['/list.asp?szSearch=a%26b%3F&x=%', '/list.asp?szSearch=a%26b%3F&x=%'],
  ['//home?toString=1', '/home'],
  ['/\\home', '/home'],
  ['/scope?screen=scope&scope=cellar&params=5&%76alueOf=2', '/scope?scope=cellar'],
])('sanitizes %s to %s', (url, sanitized) => expect(stripRouterParams(url)).toBe(sanitized));

it.each([
  ['/wine/details?wineId=5', '/(home)/wine/details?wineId=5'],
  ['/printableWineList', '/(home)/printableWineList'],
  ['/wine/detailsRedesign?wineId=5', '/wine/detailsRedesign?wineId=5'],
])('places %s at %s', (url, placed) => expect(placeInTab(url, '(home)')).toBe(placed));
