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

const catalogueService = (index: number) =>
  turn(
    services.filter(({ quote, specs }) => quote || !specs),
    index * 7,
  )

/** What has happened to an order, and of which service it is: by its code, or one of the catalogue. */
interface Story {
  steps: string[]
  code?: string
  type?: number
}

const paid = ['quote', 'accept', 'pay']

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
  // Of the first generation, which nobody sends any more.
  { steps: [], type: 1 },
  { steps: ['quote'], type: 1 },
  { steps: ['quote', 'accept', 'finish', 'close'], type: 1 },
  { steps: ['quote', 'accept'], type: 2 },
  { steps: [], code: '3-I' },
]

const TANK_PLAN = {
  ...{ fileName: 'Tank plan.svg', fileType: 'image/svg+xml', fileSize: 2100 },
  filePath: sceneOf('Tank plan', 800, 600),
}

const ANSWERS: Record<string, string | undefined> = {
  ...{ Maker: 'Northgate Diesel', Model: 'ND 6-320' },
  ...{ Scope: 'Quantity,Samples', 'Cargo, in tonnes': '52000' },
}

/** The first two of a service that consists of items. */
const itemsOf = ({ code }: Service) =>
  itemsUnder(code)
    .slice(0, 2)
    .map(({ id, name: serviceName, fields }) => ({
      ...{ id, serviceName },
      fields: fields.map(({ fieldType, fieldName, fieldValue, required }) => ({
        ...{ fieldType, fieldName, fieldValue, required, fieldInputValue: ANSWERS[fieldName] },
      })),
    }))

function wantedBy(account: 'buyer' | 'both' | 'cargoOwner', story: Story, index: number): Wanted {
  const { portId, name: portName } = portAt('SGSIN')
  const { name: contactPerson, email, phoneNumber: contactNo, phoneDialingCode } = userNamed(account)
  const service: Service = (story.code && serviceByCode(story.code)) || catalogueService(index)
  const { vessel_id, name_of_ship: vesselName, imo, mmsi } = vessels[index] ?? {}
  const vessel = { vesselId: String(vessel_id ?? ''), vesselName, imo: String(imo), mmsi: String(mmsi) }
  const [specification] = detailsOf(service, portId)?.specifications ?? []
  const [field] = specification?.fields ?? []
  return {
    type: story.type ?? 3,
    serviceInfos: [
      {
        ...{ serviceId: service.id, serviceCode: service.code, priceMode: service.mode, quantity: 1 },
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
      ...{ portId, portName, ...vessel, eta: Date.now() + (index + 4) * DAY, portStayDays: '2' },
      remarks: 'The agent has the gate passes. Please call before the launch leaves.',
      ...(story.code === '2-HSS' && {
        heliService: {
          ...{ departFrom: 'Seletar', departFromType: 'Shore' },
          ...{ destinationTo: vesselName, destinationToType: 'Vessel' },
        },
      }),
      ...(story.code === '2-D' && { debunkering: { latitude: '1.18', longitude: '103.97' } }),
    },
    contactInfo: {
      ...{ contactPerson, email, contactNo, contactNoCountry: phoneDialingCode, contactNoCode2d: 'SG' },
      companyName: 'Northern Lantern Shipping Pte. Ltd.',
    },
  }
}

const REQUEST_STEPS = ['cancel']

/** On the accepted quotation, or the next one that waits for it. */
function dealFor(request: Request, step: string) {
  if (REQUEST_STEPS.includes(step)) return request
  const bids = bidsOf(request) as Quotation[]
  const next = bids.find(({ status }) => status === (step === 'quote' ? 'O' : 'Q'))
  return acceptedFor(request) ?? next
}

export function orderSamples() {
  for (const account of ['buyer', 'both', 'cargoOwner'] as const)
    for (const [index, story] of STORIES.entries()) {
      // Nobody has sent any of the first generation for long.
      const age = (story.type ?? 3) < 3 ? 60 * DAY : 0
      let time = Date.now() - age - (story.steps.length + 1) * SAMPLE_STEP
      const companies = story.code ? ['Harborly'] : ['Tide', 'Harborly']
      const request = sendRequest<Wanted>(
        {
          ...{ line: 'MS', kind: 'marineservices.request', bidKind: 'marineservices.quotation' },
          ...{ buyer: { userId: userNamed(account).id }, companyIds: companies.map(companyNamed) },
          ...{ details: wantedBy(account, story, index), isSample: true },
        },
        time,
      )
      for (const step of story.steps) {
        time += SAMPLE_STEP
        const deal = dealFor(request, step)
        if (!deal) throw new Error(`${request.no} cannot take ${step}`)
        apply(deal, step, step === 'pay' ? { paymentMethod: 'T_T' } : {}, time)
      }
      // Only the latest is news to whoever signs in.
      if (story.steps.length !== 1) open(request, 'buyer')
    }
}
