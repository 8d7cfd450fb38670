import { readLanguages } from './languages'

test('only a language with its code and name can be chosen', () => {
  const greek = { dicKey: 'el', display: 'Ελληνικά', countryCode: 'GR' }
  expect(readLanguages([{ code: 'en', name: 'English' }, null, greek, { dicKey: 'fr' }])).toEqual([greek])
  for (const answer of ['en,zh', { length: 2 }, undefined]) expect(readLanguages(answer)).toEqual([])
})
