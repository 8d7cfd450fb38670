import dayjs from 'dayjs'
import 'dayjs/locale/zh-cn'
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { DeviceEvents, EventBus } from '@/core/events/Emitter'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import { saveValue } from '@/core/storage/stored'
import { nameLanguage } from '@/platform/locale'

export const ENGLISH = 'en'
export const CHINESE = 'zh'
export const LANGUAGE_KEY = 'language'

/** The code of the current language. Whoever reads it while drawing draws again when it changes. */
export const LanguageObservable = observable.box<string>(ENGLISH)

export const getLanguage = () => LanguageObservable.get()

/** Everything but the texts knows two languages only: Chinese, and English for all others. */
export const isChinese = () => getLanguage() === CHINESE

export function setLanguage(code?: string) {
  if (!code) return
  runInAction(() => LanguageObservable.set(code))
  nameLanguage(code)
  void saveValue(LANGUAGE_KEY, code)
  dayjs.locale(code === CHINESE ? 'zh-cn' : 'en')
  EventBus.publish(LANGUAGE_CHANGE)
  DeviceEvents.publish(LANGUAGE_CHANGE)
}

/** A language that is being chosen, beside the one that the application speaks. */
export const langStore = makeAutoObservable(
  {
    lng: ENGLISH as string,
    selected: undefined as string | undefined,
    getLanguage() {
      return this.lng
    },
    initselected() {
      this.selected = this.lng
    },
    setSelected(code: string) {
      this.selected = code
    },
  },
  {},
  { autoBind: true },
)
