/*
 * Fills the market with sample requests for marine services that have come to different points of
 * their lives. A story names the steps an order has been through. Playing it sends the request at
 * a time in the past and then applies the steps one after another, 7 hours apart. What the buyer
 * asks for is built from the story, the account and the story's index. Some steps belong to the
 * request and others to its quotations, so each is first matched with the deal that takes it.
 * Nothing is returned: the result is what sendRequest and apply leave behind.
 */
import { marineOrderTypes } from '@/core/settings/codes'
import type { CallInfo } from '@/marineservices/orders/records'
import { bidsOf, open } from '../../market/deals'
import { sendRequest } from '../../market/enquiries'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY } from '../../market/times'
import { sceneOf } from '../../pictures'
import { turn } from '../../records/lists'
import { portAt } from '../../records/ports'
import { vessels } from '../../records/vessels'
import { detailsOf, itemsUnder, type Service, serviceByCode, services } from '../catalogue/services'
import { acceptedFor, type Quotation, type Request, type Wanted } from './records'
import { SAMPLE_STEP } from './steps'

/**
 * Services with specs but no quote are left out before one is picked. Multiplying by 7 sets
 * neighbouring stories apart: indexes 0, 1 and 2 ask for places 0, 7 and 14.
 */
const catalogueService = (index: number) =>
  turn(
    services.filter(({ quote, specs }) => quote || !specs),
    index * 7,
  )

const ACCOUNTS = ['buyer', 'both', 'cargoOwner'] as const

/** What has happened to an order, and of which service it is: by its code, or one of the catalogue. */
interface Story {
  /**
   * Applied in this order, so each has to fit the state that the one before leaves: "accept" needs
   * a quotation at "Q", and "pay" an accepted one that is due.
   */
  steps: string[]
  code?: string
  /** Of the first generation. */
  type?: number
  /** Of what is asked for in the buyer's own words. */
  words?: string
  /** Not in a port. */
  position?: CallInfo['debunkering']
}

const paid = ['quote', 'accept', 'pay']

/**
 * Stories of these two types leave out "pay", because owedFor gives 0 for them and that step
 * refuses an order that owes nothing. They finish with "close", as "confirm" refuses them too.
 */
const { first, firstReadOnly } = marineOrderTypes

/**
 * The place in this list matters. As the index it picks the vessel, sets the arrival at index + 4
 * days from now, and picks the service where no code is given, so a story put in the middle
 * changes all that for those after it. The finished "2-D" ends as "Pending Payment": its finish
 * step adds a cost of 640 that is still owed.
 */
const STORIES: Story[] = [
  { steps: [] },
  { steps: ['quote', 'quote'] },
  { steps: ['quote', 'accept'] },
  { steps: paid },
  { steps: [...paid, 'finish'] },
  { steps: [...paid, 'finish', 'confirm'] },
  { steps: ['cancel'] },
  { steps: ['quote', 'cancel'] },
  { steps: ['quote', 'expire'] },
  { steps: ['quote'], code: '2-HSS' },
  { steps: [...paid, 'finish'], code: '2-D' },
  { steps: ['quote'], code: '3-R' },
  { steps: [], type: first },
  { steps: ['quote'], type: first },
  { steps: ['quote', 'accept', 'finish', 'close'], type: first },
  { steps: ['quote', 'accept'], type: firstReadOnly },
  { steps: [], code: '3-I' },
]

const SUNDA = { latitude: '-5.92', longitude: '105.85' }

const EMERGENCIES: Story[] = [
  { steps: [], code: '1-D' },
  { steps: ['quote'], code: '1-TB', position: SUNDA },
  { steps: ['quote', 'accept'], code: '1-OS' },
  { steps: paid, code: '1-TB', position: SUNDA },
  { steps: [...paid, 'finish'], code: '1-D' },
  { steps: [...paid, 'finish', 'confirm'], code: '1-OS' },
  { steps: ['cancel'], code: '1-TB' },
  { steps: ['quote', 'cancel'], code: '1-D', position: SUNDA },
  { steps: ['quote', 'expire'], code: '1-TB' },
]

/**
 * Paired by index with EMERGENCIES, whose steps are played again with these words. Both have nine
 * entries; a story without its line would get the general remark in wantedBy.
 */
const IN_WORDS = [
  'Two riggers and a 5-tonne chain block, to take the starboard davit ashore',
  'A piano tuner for the saloon, before the owner comes on board',
  'Fumigation of holds 2 and 4, with the certificate for the next port',
  'A drone survey of the cranes. Photos by the evening, please',
  'A diver’s lamp left at berth 7 by the last visitors: please fetch it',
  'An interpreter for Vietnamese, for one day of drills',
  'Fresh paint for the funnel mark, as in the drawing',
  'A barber for 22 men, on the Sunday in port',
  'Forty sacks of river sand for the fire drills',
]

/** They count from places of their own: what is added to others moves none of them. */
const GROUPS: { place?: number; stories: Story[] }[] = [
  { stories: STORIES },
  { place: 301, stories: EMERGENCIES },
  {
    place: 401,
    stories: EMERGENCIES.map(({ steps }, index) => ({ steps, code: '3-CS', words: IN_WORDS[index] })),
  },
]

const TANK_PLAN = {
  fileName: 'Tank plan.svg',
  fileType: 'image/svg+xml',
  fileSize: 2100,
  filePath: sceneOf('Tank plan', 800, 600),
}

/**
 * Looked up by the name of a field. A field that is not listed goes out without an input value.
 */
const ANSWERS: Record<string, string | boolean | undefined> = {
  Maker: 'Northgate Diesel',
  Model: 'ND 6-320',
  Scope: true,
  'Cargo, in tonnes': '52000',
}
const SCOPE = { Quantity: true, Samples: true, Investigation: false }

/** The first two of a service that consists of items. */
const itemsOf = ({ code }: Service) =>
  itemsUnder(code)
    .slice(0, 2)
    .map(({ id, name: serviceName, fields }) => ({
      id,
      serviceName,
      fields: fields.map(({ fieldType, fieldName, fieldValue, required }) => ({
        fieldType,
        fieldName,
        fieldValue,
        required,
        fieldInputValue: ANSWERS[fieldName],
      })),
      multiSelects: fields.some(({ fieldType }) => fieldType === 'multiSelect')
        ? Object.entries(SCOPE).map(([name, select]) => ({ name, select }))
        : undefined,
    }))

function wantedBy(account: (typeof ACCOUNTS)[number], story: Story, index: number): Wanted {
  const { portId, name: portName } = portAt('SGSIN')
  const { name: contactPerson, email, phoneNumber: contactNo, phoneDialingCode } = userNamed(account)
  // A story without a code, or with one that finds no service, gets its service from the catalogue
  // by index.
  const service: Service = (story.code && serviceByCode(story.code)) || catalogueService(index)
  const { vessel_id, name_of_ship: vesselName, imo, mmsi } = vessels[index] ?? {}
  const vessel = { vesselId: String(vessel_id ?? ''), vesselName, imo: String(imo), mmsi: String(mmsi) }
  const isEmergency = service.code.startsWith('1-')
  // Only the first specification and its first field are named. Where either is absent, specs is
  // an empty list.
  const [specification] = detailsOf(service, portId)?.specifications ?? []
  const [field] = specification?.fields ?? []
  return {
    type: story.type ?? marineOrderTypes.service,
    serviceInfos: [
      {
        serviceId: service.id,
        serviceCode: service.code,
        priceMode: service.mode,
        quantity: 1,
        specs:
          specification && field
            ? [{ specId: specification.id, quantity: 0, fields: [{ fieldId: field.id, quantity: 0 }] }]
            : [],
        items: itemsOf(service),
      },
    ],
    supplierInfos: [],
    attachments: story.code === '2-D' ? [TANK_PLAN] : [],
    paymentInfo: {},
    orderInfo: {
      ...(!story.position && { portId, portName }),
      ...vessel,
      ...(!isEmergency && { eta: Date.now() + (index + 4) * DAY, portStayDays: '2' }),
      remarks: story.words ?? 'The agent has the gate passes. Please call before the launch leaves.',
      debunkering: story.position,
      ...(story.code === '2-HSS' && {
        heliService: {
          departFrom: 'Seletar',
          departFromType: 'Shore',
          destinationTo: vesselName,
          destinationToType: 'Vessel',
        },
      }),
      ...(story.code === '2-D' && { debunkering: { latitude: '1.18', longitude: '103.97' } }),
    },
    contactInfo: {
      contactPerson,
      email,
      contactNo,
      contactNoCountry: phoneDialingCode,
      contactNoCode2d: 'SG',
      companyName: 'Northern Lantern Shipping Pte. Ltd.',
    },
  }
}

const REQUEST_STEPS = ['cancel']

/** On the accepted quotation, or the next one that waits for it. */
function dealFor(request: Request, step: string) {
  if (REQUEST_STEPS.includes(step)) return request
  const bids = bidsOf(request) as Quotation[]
  // Of two quotes in a row, the second finds the first bid already at "Q" and goes to the next one
  // at "O". Once a quotation is accepted, it takes whatever follows.
  const next = bids.find(({ status }) => status === (step === 'quote' ? 'O' : 'Q'))
  return acceptedFor(request) ?? next
}

export function orderSamples() {
  for (const { place: first, stories } of GROUPS)
    for (const account of ACCOUNTS)
      for (const [index, story] of stories.entries()) {
        // Handed over once for a group, with its very first request: 301 for the emergencies, 401
        // for those in words. The first group has no place to hand over.
        const place = account === ACCOUNTS[0] && index === 0 ? first : undefined
        playStory(story, account, index, place)
      }
}

function playStory(story: Story, account: (typeof ACCOUNTS)[number], index: number, place?: number) {
  // Nobody has sent any of the first generation for long.
  const age = story.type ? 60 * DAY : 0
  // One step more than the story has, so that the last one lies 7 hours back and none in the
  // future. With three steps the request is sent 28 hours ago, and they follow at 21, 14 and 7
  // hours ago.
  let time = Date.now() - age - (story.steps.length + 1) * SAMPLE_STEP
  // A service named by its code is asked of one company, so such a story can hold a single quote.
  // Two quotes need a story without a code.
  const companies = story.code ? ['Harborly'] : ['Tide', 'Harborly']
  const request = sendRequest<Wanted>(
    {
      line: 'MS',
      kind: 'marineservices.request',
      bidKind: 'marineservices.quotation',
      place,
      buyer: { userId: userNamed(account).id },
      companyIds: companies.map(companyNamed),
      details: wantedBy(account, story, index),
      isSample: true,
    },
    time,
  )
  for (const step of story.steps) {
    time += SAMPLE_STEP
    const deal = dealFor(request, step)
    // Comes up when no bid has the status that the step needs. The error ends the whole run, and
    // the stories after it are not played.
    if (!deal) throw new Error(`${request.no} cannot take ${step}`)
    // "accept" brings no new orderInfo or contactInfo here, so the order keeps what the request
    // was sent with.
    apply(deal, step, step === 'pay' ? { paymentMethod: 'T_T' } : {}, time)
  }
  // Only the latest is news to whoever signs in.
  if (story.steps.length !== 1) open(request, 'buyer')
}
