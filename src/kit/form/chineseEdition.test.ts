import { Contact } from './Contact'

jest.mock('@/core/settings/deployment', () => ({
  ...jest.requireActual('@/core/settings/deployment'),
  isChineseEdition: true,
}))

test('a number that is typed without choosing a country is one of the mainland', () => {
  const contact = new Contact()
  contact.onContactNoChange('13700000022')
  expect(contact.record).toMatchObject({ contactNoCountry: '86', contactNoCode2d: 'CN' })
})
