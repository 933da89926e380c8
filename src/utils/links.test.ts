import { isOpenableLink } from './links';

it.each([
  ['https://shop.example/wine?id=1', true],
  ['HTTP://shop.example', true],
  ['mailto:cellar@shop.example', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)//https://shop.example', false],
  ['intent://scan/#Intent;scheme=zxing;end', false],
  ['file:///data/user/0', false],
  ['tel:+15550100', false],
  ['/m/terms', false],
  ['https://', false],
  ['', false],
])('%s may be opened: %p', (url, openable) => expect(isOpenableLink(url)).toBe(openable));
