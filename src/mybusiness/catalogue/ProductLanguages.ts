import { makeAutoObservable } from 'mobx'
import { saysTheSame } from '@/common/said'
import { ask } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import { isChinese } from '@/core/language/language'
import { type Lasting, noteEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { formInFront } from '@/kit/sending/sent'
import type { ProductLanguage } from '../CatalogueApi'
import { ProductEdit } from './ProductEdit'

export const LANGUAGES: readonly ProductLanguage[] = ['en', 'zh']

/** In which the user reads, if the product is described in it. */
function languageFor(described: readonly ProductLanguage[]) {
  const own = isChinese() ? 'zh' : 'en'
  return described.includes(own) ? own : (described[0] ?? own)
}

function wantsTranslation(saved: ProductLanguage) {
  const text = (end: string) => translate(`Supplier_EditServiceScreen_Details_Translate${end}`)
  const message = text(saved === 'en' ? '_remark_en' : '_remark_ch')
  return ask({ title: text(''), message, no: text('_no'), yes: text('_yes') })
}

/** A product or a service: each language has a form of its own, and is saved by itself. */
export class ProductLanguages implements Lasting {
  language: ProductLanguage
  private readonly edits: Record<ProductLanguage, ProductEdit>
  /** In which it is read first, also when the form opens again. */
  private readonly first: ProductEdit

  constructor(
    readonly id?: string,
    /** In which it is described. */
    private described: readonly ProductLanguage[] = [],
  ) {
    this.language = languageFor(described)
    this.edits = { en: new ProductEdit('en', id), zh: new ProductEdit('zh', id) }
    this.first = this.edits[this.language]
    makeAutoObservable<this, 'edits' | 'first' | 'described'>(
      this,
      { id: false, edits: false, first: false, described: false },
      { autoBind: true },
    )
  }

  get edit() {
    return this.edits[this.language]
  }

  get read() {
    return this.first.read
  }

  get written() {
    const { language, edits, first } = this
    return { language, price: first.price, en: edits.en.entered, zh: edits.zh.entered }
  }

  /** Its category says what can be specified. */
  takeBack({ language, price, en, zh }: ProductLanguages['written']) {
    const isPriceNewer = !saysTheSame(price, this.first.price)
    this.edits.en.takeBack(en, isPriceNewer)
    this.edits.zh.takeBack(zh, isPriceNewer)
    this.language = language
    void this.edit.page.load()
  }

  /** Prices and pictures are those of both languages: they may have been saved in the other one. */
  show(language: ProductLanguage) {
    if (!this.id && language !== this.language) this.edits[language].takeOver(this.edit)
    this.language = language
    void this.edit.page.load()
  }

  /** Answers whether nothing is left to do here. */
  async save() {
    const { edit, language } = this
    const form = formInFront()
    const other = this.edits[language === 'en' ? 'zh' : 'en']
    if (!(await edit.save())) return false
    this.described = [...this.described, language]
    Toast.success(translate('lang_Product_Edit_Success_Toast_label'))
    if (!this.id) return true
    const goesOn =
      other.isTyped ||
      (form.isInFront() && !this.described.includes(other.language) && (await wantsTranslation(language)))
    // Saving one language has not sent what waits in the other.
    if (other.isTyped) noteEntered(form.key)
    if (goesOn) {
      this.show(other.language)
      // What is written there is kept beside what the company has said by now.
      void edit.page.load()
    }
    return !goesOn
  }
}
