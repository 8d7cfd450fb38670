import { GetMockParams } from '@/rfq/build/samples'
import { textsIn } from '../texts'
import { describeRequest } from './groups'
import { describeQuotation } from './quotations'

test.each([
  ['SS', undefined, ['18 Lantern Quay', 'Berth 4', 'Mara Lindqvist', '+65 81230001', 'Spare Parts']],
  ['CH', 'CHCTC', ['Gas Tanker', '30,000', '60,000', 'Europe', '6 months', 'USD 18,000 a day']],
  ['CH', 'CHCVC', ['Steel coils', '12,000 CBM', '26 Dec 2036', 'Ulsan']],
  ['PA', undefined, ['13.3', '183', '49,900', '29,000', '13,000', '32.2', 'Busan']],
])('sellers read what the form has asked the buyer for: %s %s', (category, subCategory, wanted) => {
  const request = { ...GetMockParams(category, subCategory), category, subCategory }
  const page = JSON.stringify(describeRequest(request, textsIn('en')))
  expect(wanted.filter((text) => !page.includes(`"${text}"`))).toEqual([])
})

test('of a vessel that is to be advised, its size is known', () => {
  const { vesselName, ...request } = { ...GetMockParams('PA'), category: 'PA', vesselName: '' }
  const page = describeRequest(request, textsIn('en')).find(({ vesselInfo }) => vesselInfo)
  expect(page).toMatchObject({ vesselInfo: { name: '' } })
  expect(JSON.stringify(page?.children)).toContain('Product Tanker')
})

test('buyers read what the seller says of a product, and which packages are dangerous', () => {
  const request = { ...GetMockParams('SS'), category: 'SS' }
  const offer = {
    productList: [{ unitPrice: 4, qtnRemarks: 'From stock' }],
    logisticsMethod: 'hrb',
    packages: [{ weight: '20', isDangerous: true }],
    attachment: [{ fileName: 'Safety sheet.pdf', url: 'https://files/2' }],
  }
  const groups = describeQuotation(request, offer, textsIn('en'))
  expect(JSON.stringify(groups)).toContain('"From stock"')
  expect(groups.find(({ group }) => group === 'Delivery_Method')).toMatchObject({
    deliveryPackageList: [expect.arrayContaining([{ title: 'Dangerous Goods', content: 'Yes' }])],
    hasDangerousProduct: true,
    dangerousAttachmentArr: [{ name: 'Safety sheet.pdf' }],
  })
})
