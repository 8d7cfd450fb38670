import { translate } from '@/i18n/translate'

export const VesselType = {
  DRY_BULK: 'DRY BULK',
  TANKER: 'TANKER',
  CHEMICAL: 'CHEMICAL',
  LNG: 'LNG',
  GAS: 'GAS',
  CONTAINER: 'CONTAINER',
  YACHT: 'YACHT',
} as const

export const VesselSubType = { LNG: 'Lng Tanker', LPG: 'Lpg Tanker' } as const

const { DRY_BULK, TANKER, CHEMICAL, GAS, CONTAINER, YACHT } = VesselType

export const VESSEL_TYPES = [DRY_BULK, TANKER, CHEMICAL, GAS, CONTAINER, YACHT]

export const VesselTypeLabelKey: Record<string, string> = {
  [DRY_BULK]: 'SP_dry_bulk',
  [CONTAINER]: 'SP_container',
  [YACHT]: 'SP_yacht',
  [TANKER]: 'CH_oil_tanker',
  [GAS]: 'SP_lng',
  [CHEMICAL]: 'SP_chemical',
}

const sector = (value: string, icon: string) => ({ labelKey: VesselTypeLabelKey[value] ?? '', value, icon })

/** With the icons of the chartering pictures. */
export const NEW_VESSEL_TYPE = [
  sector(DRY_BULK, 'home_vessel_drybulk'),
  sector(TANKER, 'home_vessel_tanker'),
  sector(CHEMICAL, 'home_vessel_chemical'),
  sector(GAS, 'home_vessel_lng'),
  sector(CONTAINER, 'home_vessel_container'),
]

/** With the icons of the ship sales pictures. */
export const VESSEL_TYPE_LABEL_KEYS = [
  sector(DRY_BULK, 'dry_bulk'),
  sector(TANKER, 'tanker'),
  sector(CHEMICAL, 'chemical'),
  sector(GAS, 'lng'),
  sector(CONTAINER, 'container'),
]

/** A ship type is stored by its position: add new ones at the end. */
export const ShipType = [
  '4 Point Moored',
  'Accommodation',
  'AHTS',
  'Barge',
  'Bulk Carrier',
  'Bunker Barge',
  'Bunkering Tanker',
  'Cable Lay',
  'Chemical Tanker',
  'ConBulker',
  'Construction',
  'Container',
  'Crane Barge',
  'Crew Boat',
  'Crude Oil Tanker',
  'Cruise',
  'Diving Support',
  'Dredger',
  'Drilling / Rig',
  'Dynamic Position',
  'Fast Rescue Boat',
  'Ferry',
  'Floating Crane',
  'Floating Hotel',
  'FPSO',
  'FSO',
  'General Cargo',
  'Heavy - Lift',
  'High Speed Craft',
  'Hydrographic',
  'Ice Breaker',
  'Jack - Up Barge',
  'Landing Craft Tank',
  'Livestock',
  'LNG',
  'Log Carrier',
  'LPG',
  'LPG - Ethylene Gas Carrier',
  'LPG - Fully Pressurerized',
  'LPG - Fully Refrigerated',
  'LPG - Semi - Refrigerated',
  'MPSV DP2',
  'Multicat Tug',
  'Multi - Purpose',
  'OBO(Oil Bulk Ore)',
  'Oil / Chemical Tanker',
  'Oil Field Support',
  'Oil Rig- Platform',
  'Oil Tanker',
  'Others',
  'Passenger Ship',
  'PCC(Pure Car Carrier)',
  'Pipe Lay',
  'Pipe Lay Barge',
  'Platform Supply Vessel(PSV)',
  'Product Tanker',
  'Reefer',
  'Research',
  'ROV Support',
  'Salvage / Rescue',
  'Seismic',
  'Supply',
  'Survey',
  'Tug',
  'ULCC',
  'VLCC',
  'VLEC',
  'VLGC',
  'Yacht',
].map((shipType, value) => ({ value, shipType }))

export const PDA_ESTIMATION_VESSEL_TYPE_ARRAY = [
  'Tanker',
  'Crude Oil Tanker',
  'Crude/Oil Products Tanker',
  'General Cargo Ship',
  'Chemical/Products Tanker',
  'Bulk Carrier',
  'Fruit Juice Carrier, Refrigerated',
  'Heavy Load Carrier',
  'LPG Tanker',
  'Bulk/Oil Carrier (Obo)',
  'Cement Carrier',
  'Wood Chips Carrier',
  'Chemical Tanker',
  'Bulk Carrier, Self-Discharging, Laker',
  'Asphalt/Bitumen Tanker',
  'Palletised Cargo Ship',
  'Container Ship (Fully Cellular)',
  'Ore Carrier',
  'Refined Sugar Carrier',
].map((name) => ({ value: name, label: name }))

/** The ship types of the time-charter tools and their sectors. */
export const ShipType4TC = {
  'General Cargo': 'DRY',
  'Bulk Carrier': 'DRY',
  'Oil & Chemical Tanker': 'TANKER',
  'Gas Tanker': 'TANKER',
  'Passenger Ship': 'DRY',
  Container: 'DRY',
  'Ro-Ro Cargo ship': 'DRY',
  'Offshore Vessel': 'DRY',
  'Service Ship': 'DRY',
  'Specialized Cargo Ship': 'DRY',
  Tug: 'DRY',
  'Multipurpose / Heavy Lift': 'DRY',
}

export const GetShipType4TC = () =>
  Object.entries(ShipType4TC).map(([shipType, sectorCode], value) => ({
    value,
    shipType,
    sector: sectorCode,
  }))

export const VesselType4Sale = ['CONTAINER', 'DRY BULK', 'OSV', 'TANKER', 'YACHT', 'OTHERS'].map(
  (code, idx) => ({
    code,
    idx,
  }),
)

export const VesselType4Buy = [
  { id: 'CONTAINER', label: 'Container' },
  { id: 'DRY BULK', label: 'Dry Bulk' },
  { id: 'OSV', label: 'OSV' },
  { id: 'TANKER', label: 'Tanker' },
  { id: 'YACHT', label: 'Yacht' },
  { id: 'OTHERS', label: 'Others' },
]

/** The sectors and their names in the current language. */
export const getVesselType = () => ({
  [DRY_BULK]: translate('HM_shipsforsale_drybulk'),
  [TANKER]: translate('CH_filter_open_vessel_tanker'),
  [CHEMICAL]: translate('CH_filter_chemicalTanker'),
  [GAS]: translate('CH_gas'),
  [CONTAINER]: translate('lang_Container'),
})

export const getVesselTypeArray = () =>
  Object.entries(getVesselType()).map(([value, name]) => ({ name, value }))

export function getVesselTypeNameByCode(code: string) {
  const key = VesselTypeLabelKey[code]
  return key ? translate(key) : code
}
