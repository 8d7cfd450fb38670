import { runInThisContext } from 'node:vm'
import { render, screen } from '@testing-library/react-native'
import { ItemInfoRow } from './ItemInfoRow'

// Clocks read the environment of the whole process, of which jest gives tests a copy.
const { env } = runInThisContext('process') as NodeJS.Process
const zone = env.TZ

afterAll(() => {
  if (zone === undefined) delete env.TZ
  else env.TZ = zone
})

test.each([
  ['a day is the same for every reader', 'DD MMM YYYY', '23 Dec 2036'],
  ['a time is that of the reader', 'DD MMM YYYY HH:mm', '22 Dec 2036 14:00'],
])('%s', async (_, pattern, shown) => {
  env.TZ = 'Pacific/Honolulu'
  await render(<ItemInfoRow name="ETA" value="2036-12-23T00:00:00.000Z" format="date" pattern={pattern} />)
  expect(screen.getByText(shown)).toBeTruthy()
})
