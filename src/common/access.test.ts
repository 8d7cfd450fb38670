import { alerts } from '@/core/feedback/alerts'
import { FunctionName, getFunctionMap } from '@/core/roles/permissions'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { functionAccess } from './access'

const action = FunctionName.CharteringAddOffer
const rule = getFunctionMap()[action]
const bizType = rule?.BusinessType[0]
const category = `${rule?.SubCategory[0]}CVC`

beforeAll(() => jest.useFakeTimers())

test.each([
  ['the right company and line', action, { bizType, categories: ['XXABC', category] }, undefined],
  ['another line', action, { bizType, categories: ['XXABC'] }, rule?.errorMessage],
  ['another company', action, { bizType: 'none', categories: [category] }, rule?.errorMessage],
  [
    'an action without a rule',
    'fly',
    { bizType, categories: [category] },
    translate('lang_permission_toast'),
  ],
])('%s', (_, name, user, refusal) => {
  currentUser.signIn(user)
  expect(functionAccess(name, true)).toBe(!refusal)
  jest.runAllTimers()
  const [alert] = alerts.open
  expect(alert?.message).toBe(refusal)
  if (alert?.buttons[0]) alerts.press(alert, alert.buttons[0])
})
