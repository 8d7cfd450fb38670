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
