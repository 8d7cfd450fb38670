import { alerts } from '@/core/feedback/alerts'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { getErrorMessage, getJSExceptionHandler, setJSExceptionHandler } from './errorHandler'
import { reportScriptErrors } from './reportScriptErrors'

test.each([
  ['30005', /sensitive content in your text/],
  ['99999', /business type/],
])('refusal %s has a message', (code, message) => {
  jest.useFakeTimers()
  getErrorMessage(code)
  jest.advanceTimersByTime(300)
  expect(alerts.open.at(-1)).toMatchObject({ title: 'Note', message: expect.stringMatching(message) })
  jest.useRealTimers()
})

test('an error that nothing caught is counted, and then handled as before', () => {
  const { warn } = console
  const before = jest.fn()
  setJSExceptionHandler(before)
  reportScriptErrors()

  const error = new TypeError('port is undefined')
  getJSExceptionHandler()(error, true)
  console.warn('The list failed', error)
  console.warn('Only a warning', 'of %s')
  expect(before.mock.calls).toEqual([
    [error, true],
    [error, false],
  ])
  expect(UsageReporter.dataQueue.map((event) => event.name)).toEqual(['TypeError', 'TypeError'])
  console.warn = warn
})
