/*
 * Holds the list of currencies, the currency of the chosen country and the one selected for
 * showing costs. Choosing a country in the calculator triggers both loads, and the country's
 * currency then becomes the selected one. The form also reads the country's rate for its request,
 * after comparing the country codes.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { type CountryCurrency, PortCostApi, type ToolsCurrency } from './PortCostApi'

const NONE: CountryCurrency = { countryCode: '', countryName: '', defaultCurrency: '', rate: 0 }

/** The currencies in which port costs are shown. */
class CurrencyStore {
  currenciesList: ToolsCurrency[] = []
  countryCurrency = NONE
  /**
   * Rates are to the US dollar, so the dollar itself has rate 1.
   */
  selectedCurrency: ToolsCurrency = { currency: 'USD', rate: 1 }

  private ask = latest(PortCostApi.getCurrencyByCountryCode)

  constructor() {
    makeAutoObservable<this, 'ask'>(
      this,
      { currenciesList: observable.ref, countryCurrency: observable.ref, ask: false },
      { autoBind: true },
    )
  }

  getAllCurrencies = once(async () => {
    // A list already filled is kept, so choosing further countries sends no new request for it.
    if (this.currenciesList.length > 0) return
    const answer = await PortCostApi.allCurrencies()
    const { data } = answer
    if (!isDone(answer) || !data) return Toast.fail(translate('AllCurrencies_Failed'))
    runInAction(() => {
      this.currenciesList = data
    })
  })

  /** Another country brings its own currency; the same one leaves what the user chose. */
  async getCurrency(countryCode: string) {
    // Cancelling matters when the user goes from SG to NO and back before NO has answered: the
    // late reply would otherwise replace the currency of SG.
    if (this.countryCurrency.countryCode === countryCode) return this.ask.cancel()
    const answer = await this.ask(countryCode)
    if (!answer) return
    const { data } = answer
    if (!isDone(answer) || !data) return Toast.fail(translate('Currency_Failed'))
    // One action for both, so observers do not see the new country with the old selected currency.
    runInAction(() => {
      this.countryCurrency = data
      this.selectCurrency({ currency: data.defaultCurrency, rate: data.rate })
    })
  }

  selectCurrency({ currency, rate }: ToolsCurrency) {
    this.selectedCurrency = { currency, rate }
  }
}

export const PortCostCurrencyStore = new CurrencyStore()
