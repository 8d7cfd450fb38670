import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { Wanted } from './AddEnquriyStore'
import { EnquiryForm } from './EnquiryForm'

export type EnquiryParams = Omit<Wanted, 'isNew'>

/** About a vessel for sale or, with what the filters of a list have named, about one that fits. */
export default observer(function AddEnquiryScreen({
  navigation,
  route: { params },
}: ScreenProps<EnquiryParams | undefined>) {
  return <EnquiryForm navigation={navigation} title={translate('SP_biz_PurchaseRFQ_title')} wanted={params} />
})
