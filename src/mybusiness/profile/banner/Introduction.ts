import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { readOwnCompany, savingSection } from '../../ownCompany'
import { WrittenText } from '../WrittenText'

/** What a company writes of itself. */
export class Introduction {
  readonly page = new Loaded(readOwnCompany)
  readonly written = new WrittenText(() => this.page.data?.companyIntro)

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    const introduction = this.written.typed
    if (!introduction?.trim()) {
      Toast.info(translate('lang_UpdateInformation_Toast_message1_label'))
      return false
    }
    const save = savingSection(this.page, 'introduction', () => ({ introduction }))
    const answers = asRead(this.page, ({ companyIntro }) => companyIntro, { sent: () => introduction })
    if (!(await sendWritten(save, { answers }))) return false
    Toast.success(translate('lang_UpdateInformation_Toast_message6_label'))
    return true
  })
}
