import { mapWineResponseProScores } from './mapWineResponseProScores';

it('keeps the latest score of each publication that gave one', () => {
  const list = [
    { Abbreviation: 'BR', Score: '0' },
    { Abbreviation: 'BR', Score: '93' },
    { Abbreviation: 'QL', Score: '' },
    { Abbreviation: 'VG', Score: '17.5/20' },
  ];
  expect(mapWineResponseProScores(list)).toEqual({ BR: '93', VG: '17.5/20' });
  expect(mapWineResponseProScores(undefined)).toEqual({});
});
