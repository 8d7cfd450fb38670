import { makeAutoObservable, runInAction } from 'mobx'
import { signedIn } from '@/account'
import { asDocument } from '@/common/files/attachments'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { fileAt } from '@/common/files/fileAt'
import { getFileNameFromPath } from '@/common/files/kinds'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { ONE_PHOTO } from '@/components/named/AttachmentUploadList'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead, type Read } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { type CompanyNews, MiniSiteApi } from '../../MiniSiteApi'
import { WrittenText } from '../WrittenText'
import { readNews } from './ownNews'

const fault = (at: string, message: number): Fault => ({
  at,
  message: translate(`lang_UpdateInformation_Toast_message${message}_label`),
})

const said = ({ subject, content, featurePic }: Pick<CompanyNews, 'subject' | 'content' | 'featurePic'>) => [
  subject,
  content,
  fileAt(featurePic),
]

/** News that are being written, or changed. */
export class NewsEdit implements Lasting {
  readonly page = new Loaded(readNews, (news) => this.showPicture(news))
  readonly subject = new WrittenText(() => this.page.data?.subject)
  readonly content = new WrittenText(() => this.page.data?.shown)
  readonly picture = new DocumentsStore(ONE_PHOTO, '', false)
  readonly check = new Check(() => this.findFault())
  /** The one that the news had when they were last read. */
  private readPicture = ''

  readonly read?: Read

  constructor(readonly newsId?: string) {
    this.read = newsId ? asRead(this.page, said, { sent: () => said(this.news) }) : undefined
    makeAutoObservable<this, 'readPicture'>(this, { newsId: false, readPicture: false }, { autoBind: true })
  }

  /** Answers whether they are saved. */
  save = once(async () => {
    if (!this.check.passes() || !(await signedIn())) return false
    const { newsId: id, news, read } = this
    const save = () => MiniSiteApi.addCompanyNews({ id, ...news })
    if (!(await sendWritten(save, { adds: !id, answers: read, look: ['EditCompanyNewsScreen'] })))
      return false
    Toast.success(translate(`lang_UpdateInformation_Toast_message${id ? 14 : 12}_label`))
    return true
  })

  private get news() {
    const { shown, content = '' } = this.page.data ?? {}
    return {
      subject: this.subject.text,
      // A content that nobody has changed goes back as it came.
      content: this.content.text === shown ? content : this.content.text,
      featurePic: this.picture.documents[0]?.remoteUri ?? '',
    }
  }

  get written() {
    const { subject, content, picture, readPicture } = this
    return { subject: subject.written, content: content.written, picture: picture.written, readPicture }
  }

  takeBack({ subject, content, picture, readPicture }: NewsEdit['written']) {
    this.subject.takeBack(subject)
    this.content.takeBack(content)
    this.picture.takeBack(picture)
    this.readPicture = readPicture
    if (this.page.data) this.showPicture(this.page.data)
  }

  /** One that was chosen here stays when the news are read again. */
  private showPicture({ featurePic = '' }: Partial<CompanyNews>) {
    const { picture, readPicture } = this
    const isChanged = (picture.documents[0]?.uri ?? '') !== readPicture
    this.readPicture = featurePic
    if (isChanged) return
    const name = getFileNameFromPath(featurePic)
    runInAction(() => {
      picture.documents = featurePic ? [asDocument({ name, url: featurePic, type: 'image/jpeg' })] : []
    })
  }

  private findFault() {
    if (!this.subject.text.trim()) return fault('subject', 8)
    if (!this.content.text.trim()) return fault('content', 9)
    return this.picture.documents[0]?.remoteUri ? undefined : fault('picture', 10)
  }
}
