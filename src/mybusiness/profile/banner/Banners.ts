import { makeAutoObservable, observable } from 'mobx'
import { fileAt } from '@/common/files/fileAt'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { Lasting } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { sendWritten } from '@/kit/sending/sent'
import type { Banner } from '../../MiniSiteApi'
import { readOwnCompany, savingSection } from '../../ownCompany'

/** The one that visitors see. */
export const bannerInUse = (banners: readonly Banner[] = []) =>
  banners.find(({ selected }) => selected === 'true')

/** The company's banners, and what its user changes among them. */
export class Banners implements Lasting {
  readonly page = new Loaded(readOwnCompany)
  private added: Banner[] = []
  private removed: string[] = []
  private chosen?: string = undefined

  constructor() {
    makeAutoObservable<this, 'added' | 'removed'>(
      this,
      { added: observable.shallow, removed: observable.shallow },
      { autoBind: true },
    )
  }

  get list() {
    return this.changed(this.page.data?.bannerImages)
  }

  get written() {
    const { added, removed, chosen } = this
    return { added, removed, chosen }
  }

  takeBack(written: Banners['written']) {
    Object.assign(this, written)
  }

  choose(path: string) {
    this.chosen = path
  }

  /** Whoever brings a new one wants it to be seen. */
  add(path: string) {
    this.added.push({ path })
    this.choose(path)
  }

  remove(path: string) {
    this.removed.push(path)
  }

  /** Answers whether they are saved. */
  save = once(async () => {
    const save = savingSection(this.page, 'bannerImages', ({ bannerImages }) => this.changed(bannerImages))
    const sent = { answers: 'nothing', look: ['BannerAndIntroductionScreen'] } as const
    if (!(await sendWritten(save, sent))) return false
    Toast.success(translate('lang_UpdateInformation_Toast_message4_label'))
    return true
  })

  private changed(known: readonly Banner[] = []): Banner[] {
    const { added, removed, chosen } = this
    const isSame = (one?: string) => (other?: string) => fileAt(one) === fileAt(other)
    const fresh = added.filter(({ path }) => !known.some((banner) => isSame(path)(banner.path)))
    const banners = [...known, ...fresh].filter(({ path }) => !removed.some(isSame(path)))
    // Where it is deleted, here or by somebody else, the one that was shown before stays.
    const isChosen = banners.some(({ path }) => isSame(path)(chosen))
    const left = banners.map(({ selected = 'false', ...banner }) => ({
      ...banner,
      selected: isChosen ? String(isSame(banner.path)(chosen)) : selected,
    }))
    const [first, ...others] = left
    // With the one in use gone, visitors would see none.
    const isGone = bannerInUse(known) && !bannerInUse(left)
    return first && isGone ? [{ ...first, selected: 'true' }, ...others] : left
  }
}
