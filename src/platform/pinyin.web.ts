import { observable, runInAction } from 'mobx'

type Pinyin = typeof import('pinyin-pro')

const tables = observable.box<Pinyin | undefined>(undefined, { deep: false })
let isAsked = false

/** A browser fetches the tables with the first Chinese text. Until they are there, nothing is read from it. */
export function readingsOf(text: string) {
  const loaded = tables.get()
  if (loaded) return loaded.pinyin(text, { toneType: 'none', type: 'array', v: true })
  if (!isAsked)
    import('pinyin-pro').then(
      (module) => runInAction(() => tables.set(module)),
      () => {
        isAsked = false
      },
    )
  isAsked = true
  return undefined
}
