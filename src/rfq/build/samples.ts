/*
 * Builds one filled request per form from small shared pieces, which are spread into each request
 * so that the same vessel, port and dates appear throughout. In a spread the later key wins, so
 * the order inside an object matters. `GetMockParams` looks a request up by its part first, then
 * by its line.
 */
import type { Row } from '@/components/forms/rows'

// Filled requests, as servers keep them: for the gallery and the tests.

const supplier = {
  id: '5',
  name: 'Tide and Anvil Marine Supplies',
  logoUrl: '',
  isChosen: 'Y',
  isDisable: 'A',
}
const validity = { ovDateWithTz: '2036-12-20T18:00:00' }
const stay = { eta: '23 Dec 2036', etd: '26 Dec 2036' }
const laycan = { laycan: '23 Dec 2036', laycanEnd: '26 Dec 2036' }
const singapore = { optPort: '7', optPortName: 'Singapore' }
const vessel = { vesselId: '12', vesselName: 'Bright Tern', mmsi: '563100300', imo: '9251234' }
const size = { arrivalDraft: 13.3, breadth: 32.2, dwt: 49_900, loa: 183, nrt: 13_000, grt: 29_000 }

/**
 * Spreading copies only the top level. The `attachment` array and the supplier are the same
 * objects in each request that takes them over, so a test that changes one in place changes the
 * others too.
 */
const closing = {
  ...validity,
  remarks: 'In daylight only.',
  attachment: [
    { fileName: 'Specification.jpg', name: 'Specification.jpg', type: 'image/jpeg', url: 'https://files/1' },
  ],
  matchedSuppliers: [supplier],
  invitedSuppliers: [],
  sendToInvited: true,
}

const payment = {
  paymentMethod: 'cl',
  paymentMethodLabel: 'Apply credit line from supplier',
  creditLineDays: 60,
}

/**
 * The keys after the spread replace those of `closing`: this request goes to the public, with no
 * matched suppliers and nothing sent to invited ones. Put before the spread, `matchedSuppliers`
 * and `sendToInvited` would be overwritten again.
 */
const open = {
  ...closing,
  matchedSuppliers: [],
  sendToInvited: false,
  sentToPublic: true,
  hideOwner: false,
  agree: true,
}

/**
 * `grade` holds the label from `Grades`, not its value '7'.
 */
const Bunkering = {
  ...closing,
  ...payment,
  ...vessel,
  ...singapore,
  ...stay,
  productList: [{ grade: 'MGO - DMA ISO8217:2010', minQty: 250, maxQty: 1500 }],
  agree: true,
}

/**
 * The same port stands under several keys: '7' in `optPort` and `portId`, '9' in `lastPort` and
 * `lastPortId`. They have to change together. Quantities in this list are text with a separator,
 * '5,000', where those of bunkering are numbers.
 */
const PortAgency = {
  ...closing,
  ...payment,
  ...vessel,
  ...size,
  ...singapore,
  ...stay,
  tbaCheck: false,
  vesselType: 'Product Tanker',
  portId: '7',
  lastPort: '9',
  lastPortId: '9',
  lastPortName: 'Busan',
  cargoOperation: 'Discharging',
  productList: [{ cargoType: 'Coal', quantity: '5,000', unit: 'CBM', terminal: 'East', remarks: null }],
  ownerMatter: true,
  agree: true,
}

/**
 * Takes `remarks` out of the shared closing, so a supply request has none of its own. The remark
 * 'In drums' belongs to its product line instead.
 */
const { remarks: _, ...supplyClosing } = closing

const ShipSupply = {
  ...supplyClosing,
  ...payment,
  ...vessel,
  ...size,
  ...singapore,
  purchasingCategory: 'SSSPA',
  productList: [{ productName: 'Hydraulic oil 46', quantity: '1,200', uom: 'Litre', remarks: 'In drums' }],
  deliveryOption: 'onshore',
  deliveryAddress: '18 Lantern Quay',
  portId: '7',
  terminalBerth: 'Berth 4',
  ...stay,
  contactPerson: 'Mara Lindqvist',
  countryCode2D: 'SG',
  countryCode: '+65',
  contactNo: '81230001',
  agree: true,
}

const AddCargo = {
  ...open,
  ...laycan,
  cargoName: 'Steel coils',
  cargoType: 'DRY - General Cargo / Equipments',
  quantity: 12_000,
  quantitySuffix: 'CBM',
  loadingPort: 'Busan',
  dischargingPort: 'Rotterdam',
  potentialLoadingPort: 'Ulsan',
  potentialDischargingPort: 'Antwerp',
}

/**
 * The region ids and names are pairs from `region` in RfqOptions.ts, and the blank at the end of
 * 'MIDDLE EAST-AFRICA ' is part of the match.
 */
const AddTC = {
  ...open,
  ...laycan,
  shipType: 'Gas Tanker',
  vesselType: 'Gas Tanker',
  sector: 'TANKER',
  vesselDwtFrom: 30_000,
  vesselDwtTo: 60_000,
  deliveryRegionId: '195119874496856000',
  deliveryRegion: 'MIDDLE EAST-AFRICA ',
  reDeliveryRegionId: '195119874496790000',
  reDeliveryRegion: 'EUROPE',
  duration: 6,
  durationSuffix: 'Months',
  charterHireIndicationFreeText: 'USD 18,000 a day',
}

/**
 * `numOfCrew` is written by hand and has to equal the sum of the vacancies: 2 + 1 = 3.
 */
const Crewing = {
  ...closing,
  paymentMethod: 'dts',
  paymentMethodLabel: 'Pay directly to supplier',
  wageScale: 'ITF',
  vesselType: 'Bulk Carrier',
  nationality: 'Filipino',
  productList: [
    { rank: 'Bosun', vacancy: 2, contractMths: 9 },
    { rank: 'Oiler', vacancy: 1, contractMths: 6 },
  ],
  numOfCrew: 3,
}

/**
 * Code and name are from the same row of `SEVICE_CATEGORY`, as a pick in the form would leave
 * them.
 */
const MoreService = {
  ...closing,
  ...payment,
  serviceType: 'MSSRP',
  serviceTypeName: 'Ship Repair',
  serviceName: 'Propeller polishing',
  agree: true,
}

const PurchaseRFQ = {
  vesselTypes: 'DRY BULK',
  dwtFrom: 30_000,
  dwtTo: 60_000,
  ageId: '2',
  builtCountry: 'JPN',
  flag: 'Singapore',
  minPrice: 9_000_000,
  maxPrice: 14_000_000,
  remarks: 'With cranes',
  cpName: 'Mara Lindqvist',
  cpPhoneCode2D: 'SG',
  cpPhoneCode: '+65',
  cpMobileNumber: '81230001',
  cpEmail: 'mara@quay.example',
  cpCompanyName: 'Northern Lantern',
  cpCountry: 'SGP',
  cpCity: 'Singapore',
  cpState: '',
  cpAgree: true,
}

/**
 * `vesselImages` is the very array of `closing.attachment`, not a copy.
 */
const PostVessel4Sale = {
  name: 'Silver Plover',
  imo: '9287342',
  mmsi: '563100301',
  vesselType: 'DRY BULK',
  dwt: 180_000,
  builtYear: 2012,
  builtCountry: 'CHN',
  speed: 12.4,
  flag: 'Singapore',
  grt: '93,000/60,000',
  loa: '292/45/24.7',
  minPrice: 21_000_000,
  maxPrice: 24_000_000,
  demolition: true,
  ldt: 24_000,
  vesselImages: closing.attachment,
  vesselAttachment: [],
  tc: true,
}

const Offer = {
  ...laycan,
  ...vessel,
  ...size,
  ...validity,
  vesselType: 'Bulk Carrier',
  priceIndicationFreeText: 'USD 21 a tonne',
  demurrage: 15_000,
  laytime: '4 days',
  remarks: '',
  attachment: [],
  agree: true,
}

/**
 * A part without an entry falls back to its line: 'CH' with 'CHCVC' gives `AddCargo`. Where
 * neither is known, `GetMockParams` answers an empty object, so a form loads nothing instead of
 * failing.
 */
const samples: Record<string, Row | undefined> = {
  BU: Bunkering,
  PA: PortAgency,
  SS: ShipSupply,
  CH: AddCargo,
  CHCTC: AddTC,
  CW: Crewing,
  MS: MoreService,
  SP: PostVessel4Sale,
  SNPP: PurchaseRFQ,
  OFF: Offer,
}

/** A filled request of each form. */
export const GetMockParams = (role = '', subRole = '') => samples[subRole] ?? samples[role] ?? {}
