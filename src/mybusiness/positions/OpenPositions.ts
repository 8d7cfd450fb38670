import { makeAutoObservable } from 'mobx'
import { inTurn } from '@/common/inTurn'
import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { readOwn } from '../ownCompany'
import { isHidden, OpenPositionStore } from './OpenPositionStore'
import { type OpenPosition, PositionApi } from './PositionApi'

const idOf = ({ id }: OpenPosition) => id

/** Where the ships of the user's company are free. */
export class OpenPositions {
  readonly pages = new Pages<OpenPosition>(
    async () => {
      const answer = await readOwn(PositionApi.getOpenPositionList)
      return isDone(answer) ? { rows: answer.data ?? [] } : undefined
    },
    { idOf, more: false },
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** The server takes a position whole: all else goes back as it stands now, and not as it was listed. */
  toggleHidden = inTurn(idOf, async (listed: OpenPosition) => {
    const store = new OpenPositionStore(listed.id)
    if (await store.record.load()) {
      store.setHidden(!isHidden(listed))
      await store.save()
    }
    await this.pages.refresh()
  })
}
