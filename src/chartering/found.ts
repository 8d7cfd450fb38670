import { format } from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { charteringTypes } from '@/core/settings/codes'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { FoundKind } from '@/kit/found/FoundKind'
import type { FoundRow } from '@/kit/found/FoundRow'
import { firstPort, secondPort } from '@/kit/found/inLanguage'
import { SearchTypes } from '@/kit/found/searchTypes'

const isCargo = ({ tag }: FoundRow) => tag === charteringTypes.Cargo
const isVoyage = ({ charterType }: FoundRow) => charterType === 'VC'
const or = (value?: string) => value ?? EMPTY_PLACEHOLDER

function lines(row: FoundRow) {
  if (!isCargo(row))
    return [
      labelled(translate('chartering_opendate'), format(row.laycanFrom)),
      labelled(translate('CH_Open_Port'), or(firstPort(row))),
    ]
  const laycan = [row.laycanFrom, row.laycanTo].map((day) => format(dayOf(day))).join(' - ')
  return isVoyage(row)
    ? [`${or(firstPort(row))} → ${or(secondPort(row))}`, laycan]
    : [labelled(translate('chartering_delivery_laycan'), laycan)]
}

const mark = (row: FoundRow) =>
  isVoyage(row)
    ? { text: translate('CH_type_VC'), color: AppColors.baseColor }
    : { text: translate('CH_type_TC'), color: AppColors.orange }

/** Cargoes and open vessels. */
export const found: FoundKind = {
  module: SearchTypes.chartering,
  hasHeading: true,
  page: (row, id) => (isCargo(row) ? ['FindCargoDetail', { enquiryId: id }] : ['FindVesselDetail', { id }]),
  lines: (row) => lines(row),
  hasFlag: (row) => !isCargo(row),
  mark: (row) => (isCargo(row) ? mark(row) : undefined),
}
