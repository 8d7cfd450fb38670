import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { FormFields } from '@/components/forms/FormWidgets'
import type { Row } from '@/components/forms/rows'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useAskToLeave } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { handBack } from '../handBack'
import { CargoOperationStore } from './CargoOperationStore'

export interface CargoOperationParams {
  title?: string
  /** A product for a ship, in place of a cargo. */
  isSSCargo?: boolean
  /** The line to change. */
  preValue?: Row | null
  naviCbfun?(line: Row): void
}

/** Writes a line of cargo, or of supplies, for the form that has opened it. */
export default observer(function CargoOperationScreen({
  navigation,
  route,
}: ScreenProps<CargoOperationParams>) {
  const { title, isSSCargo, preValue, naviCbfun } = route.params
  const [store] = useState(() => new CargoOperationStore(isSSCargo, preValue))
  useAskToLeave()
  return (
    <RecordPage
      title={title || translate('PA_filter_cargo_operations_holder')}
      navigation={navigation}
      rightText={translate('lang_Confirm')}
      onRightPress={() => store.passes() && handBack(navigation, () => naviCbfun?.(store.line))}
    >
      <Section>
        <FormFields fields={store.fields} store={store} navi={navigation} />
      </Section>
    </RecordPage>
  )
})
