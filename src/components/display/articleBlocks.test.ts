import { articleBlocks, withoutMarks } from './articleBlocks'

test('an article has headings, lists and pictures; a text without any stays as it was written', () => {
  const article = [
    ...['# Berths', 'First line', 'second line', '', '## Who **waits**', '- Owners'],
    ...['- Agents', '![Quay](https://harborly.example/quay_(old).png)', '', '#5 is full - and closed'],
  ]
  expect(articleBlocks(article.join('\n')).map(({ kind, text }) => `${kind}: ${text}`)).toEqual([
    'title: Berths',
    'text: First line\nsecond line',
    'heading: Who **waits**',
    'bullet: Owners',
    'bullet: Agents',
    'picture: https://harborly.example/quay_(old).png',
    'text: #5 is full - and closed',
  ])
})

test('a link is known by its marks, and a long text of such marks is read in no time', () => {
  expect(withoutMarks('See [the **port**](https://a.example/Port_(sea)), [there]')).toBe(
    'See the port, [there]',
  )
  const marks = '['.repeat(100_000)
  const before = performance.now()
  expect(withoutMarks(marks)).toBe(marks)
  expect(articleBlocks(`!${marks}`)).toHaveLength(1)
  expect(performance.now() - before).toBeLessThan(1000)
})
