import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { companies } from '../../records/companies'
import { portAt } from '../../records/ports'
import type { accounts } from '../../records/users'
import { vessels } from '../../records/vessels'
import { bidsOf, type Deal } from '../deals'
import { sendRequest } from '../enquiries'
import { exampleFor } from '../kinds'
import { companyNamed, userNamed } from '../parties'
import { addSamples, apply } from '../steps'
import { DAY, HOUR, writeTime } from '../times'

const supplies = (index: number) => {
  const { id: optPort, name: optPortName } = portAt(
    ['SGSIN', 'NLRTM', 'HKHKG', 'CNSHA'][index % 4] ?? 'SGSIN',
  )
  const { name_of_ship: vesselName, ship_type: vesselType, imo, mmsi } = vessels[index] ?? {}
  return {
    ...{ category: 'SS', subCategory: 'SSSSO', purchasingCategory: 'SSSSO', paymentMethod: 'cash' },
    paymentMethodLabel: 'Pay from HRB cash account',
    ...{ vesselName, vesselType, imo, mmsi, optPort, optPortName, portId: optPort },
    productList: [
      {
        productName: 'Mooring rope, 8 strands, 64 mm',
        quantity: 4,
        uom: 'Coil',
        remarks: 'With certificate',
      },
      { productName: 'Safety shoes, size 43', quantity: 20, uom: 'Pair', remarks: '' },
    ],
    deliveryOption: 'onBoard',
    terminalBerth: `Berth ${index + 2}`,
    eta: writeTime(Date.now() + 9 * DAY),
    etd: writeTime(Date.now() + 10 * DAY),
    remarks: 'Delivery by launch if she stays at the anchorage.',
  }
}

const crew = () => ({
  ...{
    category: 'CW',
    subCategory: 'CWMAN',
    wageScale: 'ITF',
    vesselType: 'Bulk Carrier',
    nationality: 'Philippines',
  },
  productList: [
    { rank: 'Master', vacancy: 1, contractMths: 6 },
    { rank: 'Able Seaman', vacancy: 3, contractMths: 9 },
  ],
  numOfCrew: 4,
  paymentMethod: 'dts',
  paymentMethodLabel: 'Pay directly to supplier',
  remarks: 'English at the level of the Marlins test.',
})

/** What has happened to one request in each status; where another company is named, it has been taken. */
const STORIES: Record<string, [steps: string[], winner?: string][]> = {
  SS: [
    [[]],
    [['interest']],
    [['offer']],
    [['offer', 'accept']],
    [['offer', 'accept', 'pay']],
    [['offer', 'accept', 'pay', 'deliver']],
    [['offer', 'accept', 'pay', 'deliver', 'confirm']],
    [['offer', 'accept'], 'Fairlead'],
    [['offer', 'expire']],
  ],
  CW: [
    [[]],
    [['interest']],
    [['offer']],
    [['offer', 'accept']],
    [['offer', 'accept', 'confirm']],
    [['offer', 'accept'], 'Harborly'],
    [['offer', 'expire']],
  ],
}

function play(account: keyof typeof accounts, line: 'SS' | 'CW', index: number, terms: object = {}) {
  const [steps, winner] = STORIES[line]?.[index] ?? [[]]
  const seller = account === 'supplier' ? 'Seven Ropes' : 'Tide'
  const isExpired = steps.includes('expire')
  const ovDateWithTz = writeTime(Date.now() + (isExpired ? -1 : 5) * DAY)
  let time = Date.now() - (isExpired ? 4 * DAY : (steps.length + 1) * 9 * HOUR)
  const buyer = userNamed(account)
  const companyIds = [seller, winner ?? 'Harborly'].map(companyNamed)
  const chosen = {
    matchedSuppliers: companies.flatMap(({ id, name, logoUrl, status }) =>
      companyIds.includes(id) ? [{ id, name, logoUrl, isChosen: 'Y', isDisable: status }] : [],
    ),
    ovDateWithTz,
  }
  const contact = {
    contactPerson: buyer.name,
    countryCode2D: 'SG',
    countryCode: `+${buyer.phoneDialingCode}`,
    contactNo: buyer.phoneNumber,
  }
  const request = sendRequest(
    {
      ...{
        line,
        kind: 'request',
        bidKind: 'request.bid',
        buyer: { userId: buyer.id },
        isSample: true,
      },
      companyIds,
      details: { ...(line === 'SS' ? { ...supplies(index), ...contact } : crew()), ...chosen },
    },
    time,
  )
  const bid = bidsOf(request).find(({ seller: party }) => party?.companyId === companyNamed(winner ?? seller))
  for (const step of steps) {
    time += 9 * HOUR
    const deal = step === 'expire' ? request : (bid as Deal)
    const form = { ...exampleFor(deal, step), ...(step === 'offer' && { ovDateWithTz, ...terms }) }
    apply(deal, step, form, time)
  }
}

addSamples(() => {
  for (const account of ['buyer', 'both', 'cargoOwner'] as const)
    for (const line of ['SS', 'CW'] as const)
      for (const index of STORIES[line]?.keys() ?? []) play(account, line, index)
  // It sells supplies, but hires crew.
  for (const index of STORIES.CW?.keys() ?? []) play('supplier', 'CW', index)
  // One that the platform brings waits for its seller.
  play('both', 'SS', 4, { logisticsMethod: ShipSupplyDeliveryMethod.hrb })
})
