import { alerts } from '@/core/feedback/alerts'
import { FunctionName, permission, setPermissions } from '@/core/roles/permissions'
import { BusinessType } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { functionAccess } from './access'

const action = FunctionName.CharteringAddOffer
const rule = permission([BusinessType.ShipOwner], ['CH'], 'lang_Permission_Required_ship_owner')
const valuation = FunctionName.ShipsForSaleVesselValuation
setPermissions(() => ({
  [action]: rule,
  [valuation]: permission([BusinessType.ShipOwner], ['SP'], 'lang_Permission_Required_rfq'),
}))
const bizType = BusinessType.ShipOwner.code
const category = 'CHCVC'

beforeAll(() => jest.useFakeTimers())

test.each([
  ['the right company and line', action, { bizType, categories: ['XXABC', category] }, undefined],
  ['a company for ship sales alone', valuation, { bizType, categories: ['SNP'] }, undefined],
  ['one that only buys ships', valuation, { bizType, categories: ['SNPP'] }, undefined],
  ['another line', action, { bizType, categories: ['XXABC'] }, rule.errorMessage],
  ['another company', action, { bizType: 'none', categories: [category] }, rule.errorMessage],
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
