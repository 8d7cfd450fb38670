import { openSelection } from '@/components/select/openSelection'
import { placesApi } from '@/core/api/places'
import { isDone } from '@/core/request/ErrorCode'
import { environmentName } from '@/core/settings/deployment'
import { translate } from '@/i18n/translate'
import { SNPApi } from '../SNPApi'

const MOST = 100

export interface NumberedVessel {
  imo: string
  name: string
  /** Both of them. */
  text: string
}

const vesselOf = (name: unknown, imo: unknown): NumberedVessel | [] =>
  name && imo ? { name: String(name), imo: String(imo), text: `${name} · ${imo}` } : []

async function ownVessels() {
  const answer = await SNPApi.getMyFleet({ pageNo: 1, pageSize: MOST })
  return (answer.data ?? []).flatMap(({ vesselName, imo }) => vesselOf(vesselName, imo))
}

/** The user's own vessels, and by their names all others. Answers the one that is chosen, or nothing. */
export async function chooseVessel() {
  const own = await ownVessels()
  return openSelection<NumberedVessel>({
    title: translate('lang_select_vessel'),
    textTag: 'text',
    rows: own,
    async find(text) {
      const keyword = text.trim()
      if (!keyword) return own
      const answer = await placesApi.vesselSearchGql({ limit: MOST, keyword, env: environmentName })
      return isDone(answer)
        ? (answer.data ?? []).flatMap(({ nameOfShip, imo }) => vesselOf(nameOfShip, imo))
        : undefined
    },
  })
}
