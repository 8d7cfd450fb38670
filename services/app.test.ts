import * as codes from '../settings/codes'
import { agreed, services } from './app'

test('no other web site that is open in the browser can use the services', async () => {
  const reset = (origin: string) => services.request('/reset', { method: 'POST', headers: { origin } })
  expect((await reset('https://others.example')).status).toBe(403)
  expect((await reset('http://localhost.others.example')).status).toBe(403)
  expect((await reset('http://localhost:8081')).status).toBe(200)
})

test('the list for the operator prints every table of codes, below the question about it', () => {
  const questions = agreed.flatMap(({ assumed }) => Object.keys(assumed)).join()
  expect(Object.keys(codes).filter((name) => !questions.includes(`\`${name}\``))).toEqual([])
})
