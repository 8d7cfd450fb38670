import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { NamedVessel } from '@/core/api/vessels'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { type ChosenVessel, namedVessel } from './VesselChoice'
import { VesselPicker } from './VesselPicker'

export interface MapVesselListParams {
  /** Gets the vessel once this screen has gone. */
  onVesselSelect?(vessel: NamedVessel): void
  selectedVessel?: Partial<Pick<NamedVessel, 'vesselId'>>
  /** Some callers name themselves by it. */
  fromToOpenCargo?: boolean
}

/** The vessel picker as a page, for the forms of all businesses. */
export default observer(function MapVesselListScreen({
  navigation,
  route,
}: ScreenProps<MapVesselListParams | undefined>) {
  const { onVesselSelect, selectedVessel } = route.params ?? {}
  const choose = (vessel: ChosenVessel) => {
    navigation.goBack()
    onVesselSelect?.(namedVessel(vessel))
  }
  return (
    <>
      <HeaderBar title={translate('lang_select_vessel')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <VesselPicker selectedId={selectedVessel?.vesselId} onChoice={choose} />
      </PageContainer>
    </>
  )
})
