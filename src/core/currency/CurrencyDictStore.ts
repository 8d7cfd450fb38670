import { makeAutoObservable, runInAction } from 'mobx'
import { type DictionaryEntry, loadDictionary } from '@/core/api/dictionaries'

const CURRENCY = 'CURRENCY'

const optionsOf = (entries: DictionaryEntry[]) =>
  entries.map(({ display, dicKey }) => ({ label: display, value: dicKey }))

/** The currencies that business forms offer. */
class CurrencyDict {
  currencyData: DictionaryEntry[] = []
  insuranceCurrency: DictionaryEntry[] = []

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get getCurrencyData() {
    return optionsOf(this.currencyData)
  }

  get getInsuranceCurrencyData() {
    return optionsOf(this.insuranceCurrency)
  }

  async getDictData(dicType: string) {
    const entries = await loadDictionary(dicType)
    runInAction(() => {
      if (entries) this.currencyData = entries
    })
  }

  async getInsuranceCurrency() {
    const entries = await loadDictionary(CURRENCY)
    runInAction(() => {
      if (entries) this.insuranceCurrency = entries
    })
  }

  /** The text of a currency code, or the code itself. */
  changeDiplay(code: string) {
    return this.currencyData.find(({ dicKey }) => dicKey === code)?.display ?? code
  }
}

export const CurrencyDictStore = new CurrencyDict()
