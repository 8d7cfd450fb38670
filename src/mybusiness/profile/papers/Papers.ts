import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { fileAt } from '@/common/files/fileAt'
import { inTurn } from '@/common/inTurn'
import { once } from '@/common/once'
import { Check, type Fault } from '@/components/forms/Check'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { sendStep, sendWritten } from '@/kit/sending/sent'
import type { StoredFile } from '../../MiniSiteApi'
import { savingSection } from '../../ownCompany'
import type { PaperKind } from './kinds'

/** Many have nothing but a name and an address, and some no address. */
const keyOf = ({ uid, name, path }: StoredFile) => uid || `${name} ${fileAt(path)}`

/** The papers of one kind. */
export class Papers {
  readonly page: Loaded<[], StoredFile[]>

  constructor(readonly kind: PaperKind) {
    this.page = new Loaded(kind.read)
    makeAutoObservable(this, { kind: false }, { autoBind: true })
  }

  remove = inTurn(
    (paper: StoredFile) => paper,
    async (paper) => {
      const { section, texts } = this.kind
      const save = savingSection(this.page, section, (papers) => {
        const place = papers.findIndex((other) => keyOf(other) === keyOf(paper))
        return papers.filter((_, index) => index !== place)
      })
      if (await sendStep(save, { thing: `${section} ${keyOf(paper)}` }))
        Toast.success(translate(texts.deleted))
      await this.page.reload()
    },
  )
}

/** A paper that is being added. */
export class NewPaper implements Lasting {
  readonly page: Loaded<[], StoredFile[]>
  readonly files: DocumentsStore
  readonly check = new Check(() => this.findFault())
  name = ''
  /** It stays: where the first answer was lost, the second try adds no second paper. */
  private uid?: string

  constructor(readonly kind: PaperKind) {
    this.page = new Loaded(kind.read)
    this.files = new DocumentsStore(kind.files, '', kind.takesDocuments)
    makeAutoObservable(this, { kind: false }, { autoBind: true })
  }

  get written() {
    const { name, uid, files } = this
    return { own: { name, uid }, files: files.written }
  }

  takeBack({ own, files }: NewPaper['written']) {
    Object.assign(this, own)
    this.files.takeBack(files)
  }

  setName(name: string) {
    this.name = name
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    const { kind, name, page } = this
    const [file] = this.files.documents
    if (!this.check.passes() || !file?.remoteUri) return false
    const { remoteUri: path, type: ext } = file
    this.uid ??= `rc-upload-${Date.now()}-${page.data?.length ?? 0}`
    const { uid } = this
    const save = savingSection(page, kind.section, (papers) => {
      // Not every server keeps the `uid`.
      const others = papers.filter((paper) => paper.uid !== uid && fileAt(paper.path) !== fileAt(path))
      return [...others.map(kind.besideNew), { uid, name: name.trim(), path, ext }]
    })
    const find = async () => (await page.peek())?.data?.some((paper) => fileAt(paper.path) === fileAt(path))
    if (!(await sendWritten(save, { answers: 'nothing', find }))) return false
    Toast.success(translate(kind.texts.added))
    return true
  })

  private findFault(): Fault | undefined {
    const { nameMissing, fileMissing } = this.kind.texts
    if (!this.name.trim()) return { at: 'name', message: translate(nameMissing) }
    return this.files.documents[0]?.remoteUri ? undefined : { at: 'file', message: translate(fileMissing) }
  }
}
