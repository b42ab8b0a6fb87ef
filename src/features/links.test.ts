import { generateAllAppLink, isValidLinking, isValidPrefix } from './links'

test('banners open the links of the table as they are written there, but none with a value in place of a parameter', () => {
  const all = generateAllAppLink()
  expect([all.length, all[0], all.at(-1)]).toEqual([
    21,
    'vudiver://vudiver/game',
    'vudiver://vudiver/utilitiesservice/:type',
  ])
  const known = [
    'vudiver://vudiver/trackorder',
    'vudiver://vudiver/utilitiesservice/2',
    'https://zelvano.example',
  ]
  expect(known.map((link) => [isValidPrefix(link), isValidLinking(link, all)])).toEqual([
    [true, true],
    [true, false],
    [false, false],
  ])
})
