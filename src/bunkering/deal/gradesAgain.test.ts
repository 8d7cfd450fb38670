import { gradesAgain } from './gradesAgain'

test('grades that come again as they were stay the same rows: others would take the cursor away', () => {
  const came = [{ grade: 'VLSFO' }, { grade: 'VLSFO' }]
  const form = [{ grade: 'VLSFO' }, { grade: 'VLSFO', unitPrice: '5' }]
  const again = gradesAgain([...came], form, came, 'unitPrice')
  expect(again.map((line, place) => line === form[place])).toEqual([true, true])
})
