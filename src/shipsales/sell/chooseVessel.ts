import { openSelection } from '@/components/select/openSelection'
import { vesselsApi } from '@/core/api/vessels'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'

const MOST = 100

export interface NumberedVessel {
  imo: string
  name: string
  /** Both of them. */
  text: string
}

const vesselOf = (name?: string, imo?: string): NumberedVessel | [] =>
  name && imo ? { name, imo, text: `${name} · ${imo}` } : []

async function ownVessels() {
  const answer = await vesselsApi.getFleetNew({ pageNo: 1, pageSize: MOST })
  return (answer.data?.content ?? []).flatMap(({ vesselName, imo }) => vesselOf(vesselName, imo))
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
      const answer = await vesselsApi.vesselSearchGql(keyword)
      return isDone(answer)
        ? (answer.data ?? []).flatMap(({ nameOfShip, imo }) => vesselOf(nameOfShip, imo))
        : undefined
    },
  })
}
