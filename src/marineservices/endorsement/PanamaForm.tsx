import { observer } from 'mobx-react-lite'
import { signedIn } from '@/account'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { OrderParams } from '../orders/records'
import { CallContact } from '../request/CallFields'
import { AddressFields } from './AddressFields'
import { PanamaFormStore } from './PanamaFormStore'
import { PaperFields } from './PaperFields'
import { SeafarerFields } from './SeafarerFields'
import { TypeFields } from './TypeFields'
import { FEE_CURRENCY } from './tables'

/** Applies for the endorsements of one seafarer. With `rfqId` it changes an application. */
export default observer(function PanamaForm({
  navigation,
  route,
}: ScreenProps<Partial<OrderParams> | undefined>) {
  const form = useWritten(() => new PanamaFormStore(route.params?.rfqId))
  const { request } = form
  useRefresh(request.load, onOpen)
  useNothingLeft(request.isSettled)
  const send = async () => {
    if (request.check.passes() && (await signedIn())) await request.send()
  }
  return (
    <RecordPage
      title={translate('MS_application_form')}
      navigation={navigation}
      store={request.rfqId ? request.order : undefined}
      check={request.check}
      foot={
        <PriceFooterBar
          titles={[translate('lang_submit')]}
          hasText={form.estimatedCost > 0}
          amountName={translate('MS_estimated_cost')}
          amountValue={form.estimatedCost}
          currency={FEE_CURRENCY}
          footerButtonClick={send}
        />
      }
    >
      <CallContact call={request.call} />
      <AddressFields form={form} />
      <SeafarerFields form={form} />
      <TypeFields form={form} />
      <PaperFields form={form} />
    </RecordPage>
  )
})
