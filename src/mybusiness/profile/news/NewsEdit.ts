import { makeAutoObservable, runInAction } from 'mobx'
import { asDocument } from '@/common/files/attachments'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { getFileNameFromPath } from '@/common/files/kinds'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { ONE_PHOTO } from '@/components/named/AttachmentUploadList'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { asRead, sendWritten } from '@/rfq'
import { type CompanyNews, MiniSiteApi } from '../../MiniSiteApi'
import { readNews } from './ownNews'

const fault = (at: string, message: number): Fault => ({
  at,
  message: translate(`lang_UpdateInformation_Toast_message${message}_label`),
})

/** News that are being written, or changed. */
export class NewsEdit {
  readonly page = new Loaded(readNews, (news) => this.begin(news))
  readonly picture = new DocumentsStore(ONE_PHOTO, '', false)
  readonly check = new Check(() => this.findFault())
  subject = ''
  content = ''

  constructor(readonly newsId?: string) {
    makeAutoObservable(this, { newsId: false }, { autoBind: true })
  }

  setSubject(subject: string) {
    this.subject = subject
  }

  setContent(content: string) {
    this.content = content
  }

  /** Answers whether they are saved. */
  save = once(async () => {
    if (!this.check.passes()) return false
    const { newsId: id, subject, content, page } = this
    const featurePic = this.picture.documents[0]?.remoteUri ?? ''
    const save = () => MiniSiteApi.addCompanyNews({ id, subject, content, featurePic })
    const answers = id ? asRead(page, (news) => news) : undefined
    if (!(await sendWritten(save, { answers }))) return false
    Toast.success(translate(`lang_UpdateInformation_Toast_message${id ? 14 : 12}_label`))
    return true
  })

  private begin({ subject, content, featurePic }: CompanyNews) {
    Object.assign(this, { subject, content })
    const name = getFileNameFromPath(featurePic)
    runInAction(() => {
      this.picture.documents = featurePic ? [asDocument({ name, url: featurePic, type: 'image/jpeg' })] : []
    })
  }

  private findFault() {
    if (!this.subject.trim()) return fault('subject', 8)
    if (!this.content.trim()) return fault('content', 9)
    return this.picture.documents[0]?.remoteUri ? undefined : fault('picture', 10)
  }
}
