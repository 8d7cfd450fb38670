/*
 * Builds the three filters for expected ships, each with titles to display and values to send.
 * Titles are translated anew on every call, so the result is not meant to be kept across a change
 * of language. The kinds are also field names of ExpectedFilter, whose store puts the values into
 * its request.
 */
import { translate } from '@/i18n/translate'
import { DWT_RANGES } from '../map/constants'

export interface ShipOption {
  title: string
  /** Empty: all. */
  value: string
  /** Of its flag. */
  countryCode?: string
}

export interface ShipFilter {
  /**
   * Used as a key to look up the chosen values, so a new kind needs its entry there too.
   */
  kind: 'vesselType' | 'flag' | 'dwt'
  title: string
  /** Several can be ticked, and count once they are confirmed. */
  multiselect?: boolean
  options: ShipOption[]
}

/**
 * Translation key, value to send and two-letter code for the flag picture. The last entry has no
 * code, so no flag is drawn for it.
 */
const FLAGS = [
  ['lang_Panama', 'PAN', 'PA'],
  ['lang_Liberia', 'LBR', 'LR'],
  ['lang_Marshall_Islands', 'MHL', 'MH'],
  ['lang_China_Hong_Kong', 'HKG', 'HK'],
  ['lang_Singapore', 'SGP', 'SG'],
  ['lang_Malta', 'MLT', 'MT'],
  ['lang_Bahamas', 'BHS', 'BS'],
  ['SP_china', 'CHN', 'CN'],
  ['lang_Russian', 'RUS', 'RU'],
  ['SP_japan', 'JPN', 'JP'],
  ['SP_others', 'OTHER'],
] as const

/**
 * Titles and values may differ: the entry under SP_lng sends 'GAS'.
 */
const TYPES = [
  ['SP_dry_bulk', 'DRY BULK'],
  ['SP_tanker', 'TANKER'],
  ['SP_container', 'CONTAINER'],
  ['SP_lng', 'GAS'],
  ['SP_chemical', 'CHEMICAL'],
  ['SP_offshore', 'OFFSHORE'],
  ['TL_PortCalls_Others_Vessel_type', 'OTHER'],
] as const

/** How the ships that a port expects are narrowed. */
export function shipFilters(): ShipFilter[] {
  // One object serves all three lists. It comes first in each, and its empty value marks it as the
  // option that lifts the filter.
  const all = { title: translate('TL_PortCalls_All'), value: '' }
  return [
    {
      kind: 'vesselType',
      title: translate('TL_PortCalls_Vessel_Type'),
      options: [all, ...TYPES.map(([key, value]) => ({ title: translate(key), value }))],
    },
    {
      kind: 'flag',
      title: translate('TL_PortCalls_Flag'),
      options: [
        all,
        ...FLAGS.map(([key, value, countryCode]) => ({ title: translate(key), value, countryCode })),
      ],
    },
    {
      kind: 'dwt',
      title: translate('TL_PortCalls_DWT'),
      multiselect: true,
      options: [all, ...DWT_RANGES.map(([value, title]) => ({ title, value }))],
    },
  ]
}
