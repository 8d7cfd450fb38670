/*
 * Shows the preferred companies and the others as two sections of one page, both ticked through
 * the same choice. The store takes the route's params once, at the first render, and loads both
 * lists.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { CompanyChoiceParams } from './CompanyChoice'
import { CompanyPage } from './CompanyPage'
import { MultStore } from './MultStore'

/** Companies that the user asks besides those that match. */
export default observer(function SupplierSelectingScreen(props: ScreenProps<CompanyChoiceParams>) {
  // Made in an initializer: a store made anew at a render would lose the ticks.
  const [store] = useState(() => new MultStore(props.route.params))
  const { choice, answer, preferSource, otherSource } = store
  return (
    <CompanyPage
      {...props}
      title={props.route.params.naviTitle || translate('createrfq_common_select_suppliers')}
      choice={choice}
      answer={answer}
      sections={[
        { key: translate('rfq_marineservice_openrange_op'), data: preferSource },
        { key: translate('lang_Others'), data: otherSource },
      ]}
    />
  )
})
