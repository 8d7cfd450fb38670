/*
 * Turns the present filter of a market list into fields that a view can draw: each has a label and
 * parts, and a part holds its current text and a `choose` that opens a picker. Values are read
 * when the fields are built, while a choice goes to the list's setters or to the shared `sector`.
 * The fields must therefore be built anew to show what was chosen. A picker that answers nothing
 * leaves the filter as it was.
 */
import { format } from '@/common/dates'
import { VESSEL_TYPE_LABEL_KEYS, VesselTypeLabelKey } from '@/common/VesselTypes'
import { openDateWheels, openWheels } from '@/components/inputs/wheels'
import { openPortPicker } from '@/components/select/PortPickerModal'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { sector } from '../common/sector'
import type { MarketList } from './MarketList'

export interface FilterPart {
  value?: string
  placeholder: string
  /** Stands there without the label. */
  short: string
  choose(): Promise<void>
}

/** One thing that a market list is filtered by: a period has two parts. */
export interface FilterField {
  label: string
  parts: FilterPart[]
}

type List = Pick<MarketList<unknown>, 'port' | 'from' | 'to' | 'setPort' | 'setFrom' | 'setTo'>

async function chooseSector() {
  const rows = [{ labelKey: 'lang_All', value: '' }, ...VESSEL_TYPE_LABEL_KEYS]
  const chosen = await openWheels({
    title: translate('lang_Vessel_Type'),
    data: rows.map(({ labelKey, value }) => ({ label: translate(labelKey), value })),
    value: [sector.selectedVesselType],
  })
  if (chosen) sector.setSelectedVesselType(String(chosen[0]))
}

function sectorField(): FilterField {
  // A selected type without an entry gives no key, so the part has no value, only its placeholder.
  const key = VesselTypeLabelKey[sector.selectedVesselType]
  const label = translate('lang_Vessel_Type')
  const placeholder = translate('lang_All')
  return { label, parts: [{ value: key && translate(key), placeholder, short: label, choose: chooseSector }] }
}

const portField = (list: List, label: string, short = label): FilterField => ({
  label,
  parts: [
    {
      value: list.port?.display || list.port?.name,
      placeholder: translate('lang_All'),
      short,
      async choose() {
        const port = await openPortPicker({ port: list.port })
        if (port) list.setPort(port)
      },
    },
  ],
})

/** From today on, and the end not before the start. */
function datePart(
  short: string,
  placeholder: string,
  set: (date: Date) => void,
  date?: Date,
  min = new Date(serverTime()),
): FilterPart {
  return {
    value: date && format(date),
    placeholder,
    short,
    async choose() {
      const chosen = await openDateWheels({ title: short, defDate: date ?? min, minDate: min })
      if (chosen) set(chosen)
    },
  }
}

/**
 * The end takes the start as its minimum: with a start of 10 May, its wheel allows nothing
 * earlier. Without a start, `list.from` is undefined and the default of `min`, today, applies.
 */
export const cargoFields = (list: List): FilterField[] => [
  sectorField(),
  portField(list, translate('CH_load_delivery_port'), translate('lang_Port')),
  {
    label: translate('lang_Laycan'),
    parts: [
      datePart(translate('CH_laycan_from'), translate('lang_eta_from'), list.setFrom, list.from),
      datePart(translate('CH_laycan_to'), translate('lang_eta_to'), list.setTo, list.to, list.from),
    ],
  },
]

/**
 * Only a start is offered, as the vessel query in marketLists.ts drops `to`.
 */
export const vesselFields = (list: List): FilterField[] => [
  sectorField(),
  portField(list, translate('CH_Open_Port')),
  {
    label: translate('CH_opendate'),
    parts: [datePart(translate('CH_opendate'), translate('lang_All'), list.setFrom, list.from)],
  },
]
