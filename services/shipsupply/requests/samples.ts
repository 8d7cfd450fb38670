import { bidsOf, open } from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { exampleFor } from '../../market/kinds'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY, HOUR, writeTime } from '../../market/times'
import { turn } from '../../records/lists'
import { portAt } from '../../records/ports'
import { vessels } from '../../records/vessels'
import { goods } from '../catalogue/goods'
import type { Wanted } from '../orders/records'

/** What has happened to a request: one for each of its statuses. */
const STORIES: string[][] = [
  ['offer', 'expire'],
  ['offer', 'reject'],
  ['withdraw'],
  ['offer', 'accept', 'pay', 'check', 'deliver', 'confirm'],
  ['offer', 'accept', 'pay'],
  ['offer', 'accept', 'purchase'],
  ['offer', 'accept'],
  [],
  ['offer'],
]
/** With a document, everybody is asked. */
const WITH_A_LIST = [5, 8]

/** Links and tests know them by their ids: general requests and orders have the places before. */
const FIRST = 7001
const STEPS_OF_REQUEST = ['withdraw', 'expire']

/** What the sample supplier sells in Singapore, without a price. */
function linesFor(portId: string, index: number) {
  const sold = goods.flatMap((good) => {
    const row = good.prices.find((price) => price.portId === portId && price.activeStatus === '1')
    return row?.needQuotation && good.store.company.id === companyNamed('Tide') ? row.id : []
  })
  return [0, 1].map((no) => ({ priceId: turn(sold, index * 2 + no), quantity: 2 + ((index + no) % 5) }))
}

function wantedBy(account: 'buyer' | 'both' | 'cargoOwner', index: number): Wanted {
  const { id: portId, name: portName } = portAt('SGSIN')
  const { name: contactPerson, email: contactEmail, ...user } = userNamed(account)
  const hasList = WITH_A_LIST.includes(index)
  return {
    ...{ channel: hasList ? 'MATCH' : 'MALL', deliverTo: 'Onboard_Ship', portId, portName },
    delivery: {
      ...{ vesselName: vessels[index]?.name_of_ship, shipLocation: 'Anchorage' },
      ...{ eta: Date.now() + 7 * DAY, etd: Date.now() + 9 * DAY },
      ...{ contactPerson, contactEmail, contactNo: user.phoneNumber },
      contactNoCountry: user.phoneDialingCode,
    },
    lines: hasList ? [] : linesFor(portId, index),
    attachment: hasList ? [{ name: 'Deck stores.pdf', url: 'supplies/Deck stores.pdf', type: 'PDF' }] : [],
    remarks: 'Please deliver everything in one go.',
  }
}

export function enquirySamples() {
  let place = FIRST
  for (const account of ['buyer', 'both', 'cargoOwner'] as const)
    for (const [index, steps] of STORIES.entries()) {
      const isOver = steps.includes('expire')
      let time = Date.now() - (isOver ? 9 * DAY : (steps.length + 1) * 5 * HOUR)
      const details = wantedBy(account, index)
      const sellers = details.lines.length ? ['Tide'] : ['Tide', 'Harborly']
      const request = sendRequest<Wanted>(
        {
          ...{ line: 'SS', kind: 'shipsupply.enquiry', bidKind: 'shipsupply.order', isSample: true, place },
          ...{ buyer: { userId: userNamed(account).id }, companyIds: sellers.map(companyNamed), details },
        },
        time,
      )
      const [bid] = bidsOf(request)
      for (const step of steps) {
        time += 5 * HOUR
        const deal = STEPS_OF_REQUEST.includes(step) ? request : bid
        if (!deal) throw new Error(`${request.no} has no seller`)
        const end = isOver && { ovDateWithTz: writeTime(time + DAY) }
        const paid = step === 'pay' && { paymentMethod: 'T_T' }
        apply(deal, step, { ...exampleFor(deal, step), ...end, ...paid }, time)
      }
      // Only the latest is news to whoever signs in.
      if (steps.length > 1) for (const side of ['buyer', 'seller'] as const) open(request, side)
      place += 1 + sellers.length
    }
}
