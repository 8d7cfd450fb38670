import { taskCard } from './taskCard'

test.each([
  ['VC Offered', 'Cargo Name: Undisclosed'],
  ['VC', 'Cargo Name: Coal'],
])('a task %s has the title "%s" for a cargo without a charterer’s name', (subType, title) =>
  expect(taskCard({ type: 'CH', subType, anonymous: '1', cargoName: 'Coal' } as never).title).toBe(title),
)
