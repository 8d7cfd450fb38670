import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { EnquiryForm } from './EnquiryForm'

type Preset = { value: string } | null | undefined

export interface NewBuildingEnquiryParams {
  /** What the form begins with, by the codes of the filters: type, capacity, age and ship builder, in this order. */
  titleData?: readonly Preset[]
}

/** For ships that are still to be built. */
export default observer(function NewBuildingEnquiryScreen({
  navigation,
  route: { params },
}: ScreenProps<NewBuildingEnquiryParams | undefined>) {
  const [vesselType, dwt, age, builtCountry] = (params?.titleData ?? []).map((preset) => preset?.value)
  return (
    <EnquiryForm
      navigation={navigation}
      title={translate('SP_new_building_enquiry')}
      wanted={{ isNew: true, vesselType, dwt, age, builtCountry }}
    />
  )
})
