import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { AddEnquriyStore } from './AddEnquriyStore'
import { EnquiryForm } from './EnquiryForm'
import { type Presets, wishIn } from './presets'

export interface NewBuildingEnquiryParams {
  titleData?: Presets
}

interface Props extends ScreenProps<NewBuildingEnquiryParams | undefined> {
  /** Of whoever draws it as a part of a page: it is filled in place of a new one. */
  newBuidingStore?: AddEnquriyStore
}

/** For ships that are still to be built. */
export default observer(function NewBuildingEnquiryScreen({ navigation, route, newBuidingStore }: Props) {
  return (
    <EnquiryForm
      navigation={navigation}
      title={translate('SP_new_building_enquiry')}
      wanted={{ isNew: true, ...wishIn(route.params?.titleData) }}
      store={newBuidingStore}
    />
  )
})
