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

interface Story {
  /** What has happened to the request. */
  steps: string[]
  /** With a document, everybody is asked. */
  hasList?: boolean
}

/** One for each status. */
const STORIES: Story[] = [
  { steps: ['offer', 'expire'] },
  { steps: ['offer', 'reject'] },
  { steps: ['withdraw'] },
  { steps: ['offer', 'accept', 'pay', 'check', 'deliver', 'confirm'] },
  { steps: ['offer', 'accept', 'pay'] },
  { steps: ['offer', 'accept', 'purchase'], hasList: true },
  { steps: ['offer', 'accept'] },
  { steps: [] },
  { steps: ['offer'], hasList: true },
]

/** What only happens to a list: the platform follows it up to the delivery. */
const MATCHES: Story[] = [
  { steps: ['offer', 'accept', 'purchase', 'pay', 'check', 'deliver', 'confirm'], hasList: true },
  { steps: ['offer', 'accept', 'purchase', 'pay', 'check', 'deliver'], hasList: true },
  { steps: [], hasList: true },
]

/** Links and tests know them by their ids: general requests and orders have the places before. */
const FIRST = 7001
const FIRST_MATCH = 7101
const STEPS_OF_REQUEST = ['withdraw', 'expire']

/** What the sample supplier sells in Singapore, without a price. */
function linesFor(portId: string, index: number) {
  const sold = goods.flatMap((good) => {
    const row = good.prices.find((price) => price.portId === portId && price.activeStatus === '1')
    return row?.needQuotation && good.store.company.id === companyNamed('Tide') ? row.id : []
  })
  return [0, 1].map((no) => ({ priceId: turn(sold, index * 2 + no), quantity: 2 + ((index + no) % 5) }))
}

function wantedBy(account: 'buyer' | 'both' | 'cargoOwner', index: number, hasList = false): Wanted {
  const { id: portId, name: portName } = portAt('SGSIN')
  const { name: contactPerson, email: contactEmail, ...user } = userNamed(account)
  return {
    channel: hasList ? 'MATCH' : 'MALL',
    deliverTo: 'Onboard_Ship',
    portId,
    portName,
    delivery: {
      vesselName: vessels[index]?.name_of_ship,
      shipLocation: 'Anchorage',
      eta: Date.now() + 7 * DAY,
      etd: Date.now() + 9 * DAY,
      contactPerson,
      contactEmail,
      contactNo: user.phoneNumber,
      contactNoCountry: user.phoneDialingCode,
    },
    lines: hasList ? [] : linesFor(portId, index),
    attachment: hasList ? [{ name: 'Deck stores.pdf', url: 'supplies/Deck stores.pdf', type: 'PDF' }] : [],
    remarks: 'Please deliver everything in one go.',
  }
}

function playAll(stories: readonly Story[], first: number) {
  let place = first
  for (const account of ['buyer', 'both', 'cargoOwner'] as const)
    for (const [index, { steps, hasList }] of stories.entries()) {
      const isOver = steps.includes('expire')
      let time = Date.now() - (isOver ? 9 * DAY : (steps.length + 1) * 5 * HOUR)
      const details = wantedBy(account, index, hasList)
      const sellers = details.lines.length ? ['Tide'] : ['Tide', 'Harborly']
      const request = sendRequest<Wanted>(
        {
          line: 'SS',
          kind: 'shipsupply.enquiry',
          bidKind: 'shipsupply.order',
          isSample: true,
          place,
          buyer: { userId: userNamed(account).id },
          companyIds: sellers.map(companyNamed),
          details,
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

export function enquirySamples() {
  playAll(STORIES, FIRST)
  playAll(MATCHES, FIRST_MATCH)
}
