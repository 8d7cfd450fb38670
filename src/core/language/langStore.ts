import { makeAutoObservable } from 'mobx'
import { CHINESE, ENGLISH } from './language'

/** A choice of language that is still open. `setLanguage` neither reads nor changes it. */
class LangStore {
  readonly ENGLISH = ENGLISH
  readonly CHINESE = CHINESE
  lng: string = ENGLISH
  selected?: string = undefined

  constructor() {
    makeAutoObservable(this, { ENGLISH: false, CHINESE: false }, { autoBind: true })
  }

  getLanguage() {
    return this.lng
  }

  initselected() {
    this.selected = this.lng
  }

  setSelected(code: string) {
    this.selected = code
  }
}

export const langStore = new LangStore()
