import { setLanguage } from '@/core/language/language'
import { loadDictionary } from '@/i18n/translate'
import { permission } from './permissions'
import { GetRoleType, GetSubCategory, HasRole, RoleType, roleTypeInLine, userRole } from './roles'

const { Buyer, Seller } = RoleType

test.each([
  ['SS', 'SS', 'SSSPA'],
  ['CH', 'CH', 'CHCVC'],
  ['SS', 'SSLUB', 'SSLUB'],
  ['PM', 'PM', 'NONE_BIZ'],
])('%s asked for %s is %s', (line, sub, expected) => {
  expect(GetSubCategory(line, sub)).toBe(expected)
})

test.each([
  ['cargo_owner', Buyer, Buyer, Buyer],
  ['shipowner', Buyer, Buyer, Seller],
  ['manning_agency', Seller, Seller, Seller],
  ['supplier', Seller, Seller, Seller],
  ['hrb_supplier', Buyer, Seller, Seller],
  ['', null, null, null],
])('%s by kind, in ship supply and in chartering', (bizType, byKind, inSupply, inChartering) => {
  expect(GetRoleType({ bizType })).toBe(byKind)
  expect(roleTypeInLine({ bizType }, 'SS')).toBe(inSupply)
  expect(roleTypeInLine({ bizType }, 'CH')).toBe(inChartering)
})

test("a user's role is the first category, compared as a whole", () => {
  const user = { bizType: 'shipowner', categories: ['CHCVC', 'SSSPA'] }
  expect(userRole(user)).toEqual({ RoleType: Buyer, Role: 'CHCVC' })
  expect([HasRole(user, 'SS'), HasRole(user, 'BU'), HasRole(null, 'SS')]).toEqual([true, false, false])
})

test('a refusal speaks the current language', async () => {
  const rule = permission([], [])
  const refusal = () => rule.errorMessage
  const english = refusal()
  setLanguage('zh')
  await loadDictionary('zh')
  expect(refusal()).not.toBe(english)
  setLanguage('en')
})
