import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CurrencyPage } from './CurrencyPage'

const CODES = ['lang_USD', 'JPY', 'GBP', 'CNY', 'PHP']

/** The currencies that the platform knows; any number of them can be ticked. */
export default observer(function AvailableCurrenciesScreen({ navigation }: ScreenProps) {
  const [ticked, tick] = useState([0])
  return (
    <CurrencyPage
      navigation={navigation}
      names={CODES.map(translate)}
      multiple
      isTicked={(index) => ticked.includes(index)}
      onPress={(index) =>
        tick(ticked.includes(index) ? ticked.filter((other) => other !== index) : [...ticked, index])
      }
    />
  )
})
