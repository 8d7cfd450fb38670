import { makeAutoObservable, runInAction } from 'mobx'
import { type DictionaryEntry, getDictData } from '@/core/api/dictionaries'
import { getLanguage } from '@/core/language/language'
import { ErrorCode } from '@/core/request/ErrorCode'

const CURRENCY = 'CURRENCY'

const optionsOf = (entries: DictionaryEntry[]) =>
  entries.map(({ display, dicKey }) => ({ label: display, value: dicKey }))

/** Entries of a dictionary in the current language, or nothing when the call fails. */
async function load(dicType: string) {
  const query = { dicType, language: getLanguage() }
  const { errorCode, data } = await getDictData(dicType === CURRENCY ? { ...query, magicShow: 2 } : query)
  return errorCode === ErrorCode.SUCCESS ? data : undefined
}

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
    const entries = await load(dicType)
    runInAction(() => {
      if (entries) this.currencyData = entries
    })
  }

  async getInsuranceCurrency() {
    const entries = await load(CURRENCY)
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
