import { makeAutoObservable } from 'mobx'
import { inTurn } from '@/common/inTurn'
import { Pages } from '@/components/lists/Pages'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/kit/sending/sent'
import { type CompanyNews, MiniSiteApi } from '../../MiniSiteApi'
import { asNews } from './ownNews'

const idOf = ({ id }: CompanyNews) => id

export class NewsList {
  subject = ''
  readonly pages = new Pages<CompanyNews>(
    async () => {
      const answer = await MiniSiteApi.findEditNewsList({ subject: this.subject || undefined })
      return isDone(answer) ? { rows: (answer.data?.data ?? []).map((row) => asNews(row)) } : undefined
    },
    { idOf, more: false },
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  search(subject: string) {
    this.subject = subject
    void this.pages.restart()
  }

  remove = inTurn(idOf, async ({ id }: CompanyNews) => {
    if (await sendStep(() => MiniSiteApi.deleteCompanyNews(id), { thing: `news ${id}` }))
      Toast.success(translate('lang_UpdateInformation_Toast_message17_label'))
    await this.pages.refresh()
  })
}
