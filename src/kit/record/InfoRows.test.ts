import { phoneRow } from './InfoRows'

test.each([
  ['62304117', undefined, '62304117'],
  ['62304117', '65', '+65 62304117'],
  ['62304117', '+65', '+65 62304117'],
  ['+65 62304117', undefined, '+65 62304117'],
  ['+65 62304117', '65', '+65 62304117'],
  [undefined, '65', ''],
])('the number %p with the dialling code %p is called as %p', (number, code, shown) => {
  expect(phoneRow('Phone', number, code).rightText).toBe(shown)
})
