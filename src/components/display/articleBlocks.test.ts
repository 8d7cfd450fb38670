import { articleBlocks, readMarks, splitPictures, withoutMarks } from './articleBlocks'

test('an article has headings, lists and lines; a text without any stays as it was written', () => {
  const article = [
    ...['# Berths', 'First line', 'second line', '---', '## Who **waits**', '1. Owners', '2. Agents'],
    ...['of the port', '', '#5 is full - and closed'],
  ]
  expect(articleBlocks(article.join('\n')).map(({ kind, text }) => `${kind}: ${text}`)).toEqual([
    'title: Berths',
    'text: First line\nsecond line',
    'line: ---',
    'heading: Who **waits**',
    'number: Owners',
    'number: Agents\nof the port',
    'text: #5 is full - and closed',
  ])
})

test.each([
  ['Our ![Quay](https://a.example/quay_(old).png) at noon', 'https://a.example/quay_(old).png'],
  ['- ![](https://a.example/1.png "The quay, by day")', 'https://a.example/1.png'],
  ['See <img width="9" src="https://a.example/2.png?a=1&amp;b=2"/> here', 'https://a.example/2.png?a=1&b=2'],
  ['<IMG src=https://a.example/3.png alt=Quay>', 'https://a.example/3.png'],
])('the picture in %s', (article, address) => {
  const [block] = articleBlocks(article)
  expect(splitPictures(block?.text ?? '')[1]).toBe(address)
  expect(withoutMarks(block?.text ?? '')).not.toContain('example')
})

test('marks are those of words, and no signs within them', () => {
  const said = readMarks('A *new* **pump with _two_ valves**, 10*20*30 mm, by bill_of_lading, 3 * 4 * 5')
  const isMarked = said.flatMap(({ text, isStrong, isSlanted }) =>
    isStrong || isSlanted ? `${text}${isStrong ? ' strong' : ''}${isSlanted ? ' slanted' : ''}` : [],
  )
  expect(isMarked).toEqual(['new slanted', 'pump with  strong', 'two strong slanted', ' valves strong'])
  expect(said.at(-1)?.text).toBe(', 10*20*30 mm, by bill_of_lading, 3 * 4 * 5')
})

test('a link is known by its marks, and a long text of such marks is read in no time', () => {
  expect(withoutMarks('See [the **port**](https://a.example/Port_(sea)), [there]')).toBe(
    'See the port, [there]',
  )
  for (const mark of ['[', '![', '![](', '*', '**a', '*a ', '_a ', '<img ', ' src=a', '[a](b "']) {
    const marks = `<img${mark.repeat(50_000)}`
    const before = performance.now()
    for (const { text } of articleBlocks(marks)) withoutMarks(text)
    expect([mark, performance.now() - before < 1000]).toEqual([mark, true])
  }
})
