import { makeAutoObservable } from 'mobx'
import { inTurn } from '@/common/inTurn'
import { Pages } from '@/components/lists/Pages'
import { ask } from '@/components/overlay/Dialog'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/kit/sending/sent'
import { CatalogueApi, type ListedProduct } from '../CatalogueApi'
import { readOwn } from '../ownCompany'

const PAGE = 10

const idOf = ({ id }: ListedProduct) => id

const isSure = (name: string) =>
  ask({ title: `${translate('lang_delete')}?`, message: name, yes: translate('lang_delete') })

/** All that the user's company sells, also what its visitors do not see. */
export class OwnProducts {
  name = ''
  readonly pages = new Pages<ListedProduct>(
    async ({ page }) => {
      const answer = await readOwn((id) => CatalogueApi.getSupplierXProducts(id, PAGE, page, this.name))
      return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
    },
    { idOf },
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  search(name: string) {
    this.name = name
    void this.pages.restart()
  }

  toggleVisible = inTurn(idOf, async ({ id: productId, visible }: ListedProduct) => {
    const change = () => CatalogueApi.setProductVisible({ productId, visible: visible ? 0 : 1 })
    await sendStep(change, { thing: `shown ${productId}` })
    await this.pages.refresh()
  })

  remove = inTurn(idOf, async ({ id: productId, name }: ListedProduct) => {
    if (!(await isSure(name))) return
    await sendStep(() => CatalogueApi.deleteProduct({ productId }), { thing: `product ${productId}` })
    await this.pages.refresh()
  })
}
