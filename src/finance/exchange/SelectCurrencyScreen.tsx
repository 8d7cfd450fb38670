import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { CurrencyPage } from './CurrencyPage'
import {
  cashExchangeObservable,
  type SelectableCurrency,
  type SelectCurrencySide,
  SelectCurrencyType,
} from './cashExchangeObservable'

const CURRENCIES: SelectableCurrency[] = [
  'Argentina Peso (ARS)',
  'USD Dollars (USD)',
  'Hong Kong Dollars (HKD)',
  'Philippines Peso (PHP)',
  'Japan Yen (JPY)',
].map((currency, index) => ({ id: index + 1, currency, currencyCode: index + 1 }))

export interface SelectCurrencyParams {
  currencyType?: SelectCurrencySide
  selectedItem?: Pick<SelectableCurrency, 'id'>
}

/** Chooses one side of an exchange. A press on a ticked currency only takes its tick away. */
export default function SelectCurrencyScreen({
  navigation,
  route,
}: ScreenProps<SelectCurrencyParams | undefined>) {
  const { currencyType = SelectCurrencyType.FROM, selectedItem } = route.params ?? {}
  const [ticked, tick] = useState(selectedItem?.id)
  const { setSelectedFromCurrency, setSelectedToCurrency } = cashExchangeObservable
  const choose = currencyType === SelectCurrencyType.FROM ? setSelectedFromCurrency : setSelectedToCurrency
  return (
    <CurrencyPage
      navigation={navigation}
      names={CURRENCIES.map(({ currency }) => currency)}
      isTicked={(index) => CURRENCIES[index]?.id === ticked}
      onPress={(index) => {
        const currency = CURRENCIES[index]
        if (currency?.id === ticked) return tick(undefined)
        choose(currency)
        navigation.goBack()
      }}
    />
  )
}
