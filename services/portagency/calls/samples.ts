/*
 * Fills the records with port calls in different states. Each pair of PAIRS sends one call for
 * each story, and the steps of that story are applied as if they had happened 9 hours apart.
 * sendRequest has to come first, since the accounts that most steps work on are looked up from the
 * call it returns.
 */
import type { Purpose } from '@/portagency/records'
import { open } from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { exampleFor } from '../../market/kinds'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY, HOUR } from '../../market/times'
import { turn } from '../../records/lists'
import { portAt } from '../../records/ports'
import { vessels } from '../../records/vessels'
import { accountsFor, type Call } from './records'
import { husbandryServices } from './usualCosts'

/** What has happened to a call: one for each status. The general requests begin the line. */
const FIRST = 3001
const accepted = ['offer', 'accept']
const settled = [...accepted, 'pay', 'deliver', 'complete']

/**
 * The place of a story picks the port, vessel, purposes and eta in callOf, so one put in the
 * middle changes the calls after it.
 */
const STORIES: string[][] = [
  [],
  ['offer'],
  accepted,
  [...accepted, 'pay'],
  [...accepted, 'pay', 'deliver'],
  [...accepted, 'pay', 'deliver', 'askRevise'],
  settled,
  [...settled, 'requestPayment'],
  [...settled, 'pay'],
  ['offer', 'expire'],
  // With an agency that nobody signs in for.
  ['estimate', 'accept', 'pay', 'settle', 'askRevise'],
]

/**
 * HUSBANDRY stands in each of them, because callOf fills in husbandryJobInfo without looking at
 * the purposes.
 */
const PURPOSES: Purpose[][] = [
  ['CARGO_OPERATIONS', 'HUSBANDRY'],
  ['BUNKERING_OPERATIONS', 'HUSBANDRY'],
  ['CARGO_OPERATIONS', 'BUNKERING_OPERATIONS', 'HUSBANDRY'],
]

/** Who asks whom, besides the agency that nobody signs in for. */
const PAIRS = [
  ['buyer', ['Tide', 'Harborly']],
  ['both', ['Tide', 'Harborly']],
  ['cargoOwner', ['Amber Quay']],
] as const

function callOf(account: (typeof PAIRS)[number][0], index: number) {
  const { portId: optPort, name: optPortName } = portAt(turn(['SGSIN', 'CNSHA', 'NLRTM'], index))
  // The first three vessels are passed over: story 0 takes number 3 and story 10 number 13. Should
  // the list end earlier, the id and the name are empty texts.
  const { vessel_id: vesselId = '', name_of_ship: vesselName = '', imo, mmsi } = vessels[index + 3] ?? {}
  const { name: contactName, email: contactEmail, phoneNumber: contactNo, ...user } = userNamed(account)
  const purposes = turn(PURPOSES, index)
  const [crewChange] = husbandryServices
  return {
    purposes,
    optPort,
    optPortName,
    vesselId,
    vesselName,
    imo,
    mmsi,
    contactName,
    contactEmail,
    contactNo,
    contactNoCountry: user.phoneDialingCode,
    contactNoCode2d: 'SG',
    eta: Date.now() + (index + 5) * DAY,
    portStayHours: 72,
    remarks: 'Please add the launch for the superintendent.',
    cargoOperationsJobInfo: purposes.includes('CARGO_OPERATIONS')
      ? { cargoes: [{ cargoType: 'Coal', quantity: '52000', operation: 'DISCHARGING' as const }] }
      : undefined,
    bunkeringOperationsJobInfo: purposes.includes('BUNKERING_OPERATIONS')
      ? { bunkers: [{ bunkerType: 'VLSFO', quantity: 650 }] }
      : undefined,
    husbandryJobInfo: crewChange && {
      services: [
        {
          serviceId: crewChange.serviceId,
          serviceName: crewChange.serviceName,
          serviceNameZh: crewChange.serviceNameZh,
          serviceType: crewChange.serviceType,
          fields: crewChange.fields.map(({ fieldName, fieldType }, place) => ({
            fieldId: String(place),
            fieldName,
            fieldType,
            fieldInputValue: String(4 + place),
          })),
        },
      ],
    },
  }
}

export function callSamples() {
  let place = FIRST
  for (const [account, agencies] of PAIRS)
    for (const [index, steps] of STORIES.entries()) {
      const isExpired = steps.includes('expire')
      // Set back so far that the last step lies 9 hours ago: with a single offer, the request is
      // 18 hours old and the offer 9.
      let time = Date.now() - (steps.length + 1) * 9 * HOUR
      const call: Call = sendRequest(
        {
          line: 'PA',
          kind: 'portagency.call',
          bidKind: 'portagency.account',
          isSample: true,
          buyer: { userId: userNamed(account).id },
          place,
          companyIds: (steps.includes('estimate') ? ['Kelong'] : agencies).map(companyNamed),
          details: callOf(account, index),
        },
        time,
      )
      // The first agency goes through the story; the others of the pair are asked but get no steps
      // here.
      const [offered] = accountsFor(call)
      for (const step of steps) {
        time += 9 * HOUR
        // To expire is a step of the call itself, the others are steps of the agency's account.
        const deal = step === 'expire' ? call : offered
        // The spread gives each step an object of its own, so that setting a field of it does not
        // reach the example.
        if (deal) apply(deal, step, { ...exampleFor(deal, step) }, time)
      }
      // callOf put the arrival of this story, place 9, 14 days ahead, which would not fit a call
      // that has expired.
      if (isExpired) call.details.eta = Date.now() - DAY
      // Calls with one step or none are not opened, so a new request or a fresh offer is still
      // there to be noticed.
      if (steps.length > 1) for (const side of ['buyer', 'seller'] as const) open(call, side)
      // place is declared outside both loops, so the numbers run on from one pair to the next:
      // 3001, 3011, up to 3321 for the 33rd call.
      place += 10
    }
}
