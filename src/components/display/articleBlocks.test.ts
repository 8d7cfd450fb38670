import { articleBlocks } from './articleBlocks'

test('an article has headings, lists and pictures; a text without any stays as it was written', () => {
  const article = [
    ...['# Berths', 'First line', 'second line', '', '## Who **waits**', '- Owners'],
    ...['- Agents', '![Quay](https://harborly.example/quay.png)', '', '#5 is full - and closed'],
  ]
  expect(articleBlocks(article.join('\n')).map(({ kind, text }) => `${kind}: ${text}`)).toEqual([
    'title: Berths',
    'text: First line\nsecond line',
    'heading: Who **waits**',
    'bullet: Owners',
    'bullet: Agents',
    'picture: https://harborly.example/quay.png',
    'text: #5 is full - and closed',
  ])
})
