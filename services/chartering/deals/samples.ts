import { open } from '../../market/deals'
import { exampleFor } from '../../market/kinds'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY, HOUR } from '../../market/times'
import { turn } from '../../records/lists'
import { type CargoSample, cargoSamples } from '../cargoSamples'
import { offerOf } from '../invitations'
import { detailsOf } from '../marketSamples'
import { post } from '../posting'
import type { Cargo, OfferDetails } from '../records'
import { vesselFor } from './vesselFor'

/** Who charters from whom, and another owner who has offered too. */
const PAIRS = [
  ['cargoOwner', 'Amber Quay', 'Northern Lantern'],
  ['cargoOwner', 'Northern Lantern', 'Amber Quay'],
  ['buyer', 'Amber Quay', 'Thymari'],
  ['both', 'Northern Lantern', 'Thymari'],
  ['supplier', 'Amber Quay', 'Northern Lantern'],
] as const

/** What has happened, oldest first: one for each status. */
const FIXED = ['offer', 'accept', 'recap', 'lift']
const STORIES = [
  ['expire'],
  [...FIXED.slice(0, 3), 'close'],
  [...FIXED, 'deliver'],
  FIXED,
  FIXED.slice(0, 3),
  FIXED.slice(0, 2),
  FIXED.slice(0, 1),
  [],
]

const isDry = ({ vesselType }: CargoSample) => vesselType === 'DRY BULK'
const voyages = cargoSamples.filter((sample) => isDry(sample) && sample.charteringType === 'VC')
const hires = cargoSamples.filter((sample) => isDry(sample) && sample.charteringType === 'TC')

/** The cargo about which the two have been talking in their chat. */
const soybeans = (): CargoSample => ({
  ...(voyages[0] as CargoSample),
  cargoName: 'Soybeans',
  from: '60000',
  port: 'BRSSZ',
  destination: 'CNTAO',
  laycanFrom: 20,
  laycanTo: 30,
  types: ['kamsarmax', 'panamax'],
  remark: '',
  remarkZh: '',
})

function play(
  [account, owner, rival]: (typeof PAIRS)[number],
  steps: readonly string[],
  sample: CargoSample,
  place?: number,
) {
  const buyer = userNamed(account)
  let time = Date.now() - (steps.length + 2) * 7 * HOUR
  const isOver = steps[0] === 'expire'
  const details = {
    ...detailsOf(sample, buyer.companyId ?? '', 0),
    ...(isOver && { laycanFrom: time - 6 * DAY, laycanTo: time - 2 * DAY }),
  }
  const cargo = post({ userId: buyer.id }, details, { time: isOver ? time - 12 * DAY : time, place })
  const step = (deal: Parameters<typeof apply>[0], name: string) => {
    time += 7 * HOUR
    apply(deal, name, exampleFor(deal, name), time)
  }
  if (isOver) {
    step(cargo, 'expire')
    return cargo
  }
  const companyId = companyNamed(owner)
  const offer = offerOf(cargo, companyId, vesselFor({ seller: { companyId }, details: {} }, details), time)
  offer.unseen.seller = steps.length === 0
  if (steps.includes('accept')) step(offerOf(cargo, companyNamed(rival), {}, time), 'offer')
  for (const name of steps) step(name === 'close' ? cargo : offer, name)
  // Only the latest is news to whoever signs in.
  if (steps.length > 1) for (const side of ['buyer', 'seller'] as const) open(cargo, side)
  return cargo
}

/** A second offer, somewhat dearer: its charterer has something to compare. */
function offerToo(cargo: Cargo, rival: string) {
  const time = Date.now() - 5 * HOUR
  const offer = offerOf(cargo, companyNamed(rival), {}, time)
  const terms: OfferDetails = { ...exampleFor(offer, 'offer') }
  const dearer = terms.freight ? { freight: '39.75' } : { dailyHire: '14800' }
  apply(offer, 'offer', { ...terms, ...dearer }, time + HOUR)
}

/** Between each two of the sample accounts who trade, a cargo in every status. */
export function dealSamples() {
  play(PAIRS[0], ['offer'], soybeans(), 118)
  const offered = PAIRS.flatMap((pair, row) =>
    STORIES.flatMap((steps, index) => {
      const sample = turn(index % 2 === row % 2 ? hires : voyages, row * STORIES.length + index)
      const cargo = play(pair, steps, sample)
      return steps.join() === 'offer' ? [{ cargo, rival: pair[2] }] : []
    }),
  )
  // They come last: links name the samples above by their ids.
  for (const { cargo, rival } of offered) offerToo(cargo, rival)
}
