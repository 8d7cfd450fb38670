import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { EnquiryForm } from './EnquiryForm'

/** For ships that are still to be built. */
export default observer(function NewBuildingEnquiryScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  return (
    <EnquiryForm
      navigation={navigation}
      title={translate('SP_new_building_enquiry')}
      wanted={{ isNew: true }}
    />
  )
})
