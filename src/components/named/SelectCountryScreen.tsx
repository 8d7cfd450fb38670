/*
 * Lists the countries by name in a SelectionBody. Each entry is a tuple with the code first and
 * the name third; a choice hands both to the route's callback, the name as title, if one was
 * given.
 */
import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Countrys } from '../select/countries'
import { SelectionBody } from '../select/SelectionBody'

export interface SelectCountryParams {
  naviCbfun?(country: { title: string; code: string }): void
}

export default observer(function SelectCountryScreen({
  navigation,
  route,
}: ScreenProps<SelectCountryParams>) {
  return (
    <SelectionBody
      title={translate('input_placeholder_select_country')}
      navigation={navigation}
      rows={Countrys}
      textOf={([, , name]) => name}
      onSelect={([code, , title]) => route.params.naviCbfun?.({ title, code })}
    />
  )
})
