/*
 * Creates example enquiries with a past, so that the lists have something in several statuses.
 * Each is sent through ask like a real one, then moved on with back-dated times.
 */
import { exampleFor } from '../market/kinds'
import { userNamed } from '../market/parties'
import { apply } from '../market/steps'
import { DAY, HOUR } from '../market/times'
import { countryOf } from '../records/countries'
import type { User } from '../records/users'
import { noteRead, passOn } from './desk'
import { ask } from './enquiries'
import { packagesFor } from './packages'
import { quotationFor } from './terms'

/** For which ship and with which crew, how long ago, and what has happened since. */
const STORIES: [vesselType: string, country: string, ago: number, steps: string[]][] = [
  ['TANKER', 'UA', 9 * DAY, ['expire']],
  ['CONTAINER', 'ID', 6 * DAY, ['offer', 'accept']],
  ['DRY_BULK', 'PH', 2 * DAY, ['offer']],
  ['CHEMICAL', 'IN', 3 * HOUR, []],
]

function play(owner: User, [vesselType, code, ago, steps]: (typeof STORIES)[number]) {
  const country = countryOf(code)
  const [crew] = country ? packagesFor(vesselType, country) : []
  // Without a country or a package there is nothing to ask for, and the story is skipped.
  if (!crew) return
  const { packetId, vesselSpecific, rankSalaryList } = crew
  const sent = Date.now() - ago
  const request = { vesselType, packetId, vesselSpecific, enquiryDetailList: rankSalaryList }
  const enquiry = ask(owner, request, { time: sent, isSample: true })
  passOn(enquiry, sent)
  for (const [place, step] of steps.entries()) {
    // Expiry happens to the enquiry itself, other steps to its quotation.
    const deal = step === 'expire' ? enquiry : quotationFor(enquiry)
    // Steps follow five hours apart: an enquiry sent six days ago is offered on after 5 hours and
    // accepted after 10. Expiry comes seven days after sending.
    const time = step === 'expire' ? sent + 7 * DAY : sent + (place + 1) * 5 * HOUR
    if (deal) apply(deal, step, exampleFor(deal, step), time)
    if (step === 'accept') passOn(enquiry, time)
  }
  // An enquiry without steps is left unread.
  if (steps.length) noteRead(enquiry)
}

export function samples() {
  for (const story of STORIES)
    for (const account of ['buyer', 'both', 'cargoOwner', 'supplier'] as const)
      play(userNamed(account), story)
}
