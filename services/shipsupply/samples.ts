import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { userNamed } from '../market/parties'
import { playRequest, type Story } from '../market/request/play'
import { DAY, writeTime } from '../market/times'
import { turn } from '../records/lists'
import { portAt } from '../records/ports'
import type { accounts } from '../records/users'
import { vessels } from '../records/vessels'
import { companyOrderSamples } from './companyorders/samples'
import { orderSamples } from './orders/samples'
import { enquirySamples } from './requests/samples'

const PORTS = ['SGSIN', 'NLRTM', 'HKHKG', 'CNSHA'] as const

function requestOf(account: keyof typeof accounts, index: number) {
  const { id: optPort, name: optPortName } = portAt(turn(PORTS, index))
  const { name_of_ship: vesselName, ship_type: vesselType, imo, mmsi } = vessels[index] ?? {}
  const buyer = userNamed(account)
  return {
    category: 'SS',
    subCategory: 'SSSSO',
    purchasingCategory: 'SSSSO',
    paymentMethod: 'cash',
    paymentMethodLabel: 'Pay from HRB cash account',
    vesselName,
    vesselType,
    imo,
    mmsi,
    optPort,
    optPortName,
    portId: optPort,
    productList: [
      {
        productName: 'Mooring rope, 8 strands, 64 mm',
        // Some write the unit behind the number.
        ...(index === 1 ? { quantity: '12 Coil' } : { quantity: 4, uom: 'Coil' }),
        remarks: 'With certificate',
      },
      { productName: 'Safety shoes, size 43', quantity: 20, uom: 'Pair', remarks: '' },
    ],
    deliveryOption: 'onBoard',
    terminalBerth: `Berth ${index + 2}`,
    eta: writeTime(Date.now() + 9 * DAY),
    etd: writeTime(Date.now() + 10 * DAY),
    remarks: 'Delivery by launch if she stays at the anchorage.',
    contactPerson: buyer.name,
    countryCode2D: 'SG',
    countryCode: `+${buyer.phoneDialingCode}`,
    contactNo: buyer.phoneNumber,
  }
}

/** One request in each status. */
const STORIES: Story[] = [
  { steps: [] },
  { steps: ['interest'] },
  { steps: ['offer'] },
  { steps: ['offer', 'accept'] },
  { steps: ['offer', 'accept', 'pay'] },
  { steps: ['offer', 'accept', 'pay', 'deliver'] },
  { steps: ['offer', 'accept', 'pay', 'deliver', 'confirm'] },
  { steps: ['offer', 'accept'], winner: 'Fairlead' },
  { steps: ['offer', 'expire'] },
]

export function samples() {
  // They come first, so that the lists begin with the general requests.
  enquirySamples()
  orderSamples()
  for (const account of ['buyer', 'both', 'cargoOwner'] as const)
    for (const [index, story] of STORIES.entries())
      playRequest(account, 'Tide', story, requestOf(account, index))
  // One that the platform brings waits for its seller.
  const paid = { steps: ['offer', 'accept', 'pay'] }
  playRequest('both', 'Tide', paid, requestOf('both', 4), { logisticsMethod: ShipSupplyDeliveryMethod.hrb })
  companyOrderSamples()
}
