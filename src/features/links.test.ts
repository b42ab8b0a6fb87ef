import { generateAllAppLink, isValidLinking, isValidPrefix } from './links'

test('a banner may open the links to screens as they are written, without parameters', () => {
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
