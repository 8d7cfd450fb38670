import { AlertConfirmStatus } from '@/common/access'
import { analytics } from '@/platform/analytics'
import { AnalyticsModuleName, logCustomEvent, logTapButtonEvent } from './analytics'

test('events carry what is known, and a failing collector stops nobody', async () => {
  jest.spyOn(console, 'log').mockImplementation()
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const events: object[] = []
  const stop = analytics.collect((event) => events.push(event))

  await logCustomEvent({ name: 'Before the policy was accepted' })
  AlertConfirmStatus.setPolicy(true)
  await logTapButtonEvent({ buttonName: '', screenClass: 'Match' })
  await logTapButtonEvent({ buttonName: 'Send', moduleName: AnalyticsModuleName.BUNKERING, itemId: 0 })
  const stopFailing = analytics.collect(() => Promise.reject(new Error('no service')))
  await logCustomEvent({ name: 'Match_Contact', params: { method: '' } })
  stopFailing()
  stop()

  expect(events).toEqual([
    {
      name: 'tap_button',
      params: { button_name: 'Send', tap_time: expect.any(Number), module_name: 'Bunkering' },
    },
    { name: 'Match_Contact', params: { method: '' } },
  ])
  expect(warn).toHaveBeenCalledTimes(2)
})
