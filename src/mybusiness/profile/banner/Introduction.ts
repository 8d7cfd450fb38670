import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { asRead } from '@/kit/sending/asRead'
import { sendWritten } from '@/kit/sending/sent'
import { readOwnCompany, savingSection } from '../../ownCompany'
import { WrittenText } from '../WrittenText'

/** What a company writes of itself. */
export class Introduction implements Lasting {
  readonly page = new Loaded(readOwnCompany)
  readonly text = new WrittenText(() => this.page.data?.companyIntro)
  readonly read = asRead(this.page, ({ companyIntro }) => companyIntro, { sent: () => this.text.typed })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get written() {
    return this.text.written
  }

  takeBack(written: Introduction['written']) {
    this.text.takeBack(written)
  }

  /** Answers whether it is saved. */
  save = once(async () => {
    const introduction = this.text.typed
    if (!introduction?.trim()) {
      Toast.info(translate('lang_UpdateInformation_Toast_message1_label'))
      return false
    }
    const save = savingSection(this.page, 'introduction', () => ({ introduction }))
    if (!(await sendWritten(save, { answers: this.read }))) return false
    Toast.success(translate('lang_UpdateInformation_Toast_message6_label'))
    return true
  })
}
