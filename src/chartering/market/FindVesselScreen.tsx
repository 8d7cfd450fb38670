import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { sector } from '../common/sector'
import { FindVesselItem } from './FindVesselItem'
import { MarketPage } from './MarketPage'
import { vesselFields } from './marketFilter'
import { openVessels } from './marketLists'

/** The vessels that look for a cargo. */
export default observer(function FindVesselScreen({ navigation }: ScreenProps) {
  const [list] = useState(openVessels)
  const match = () => navigation.navigate('MatchedVesselsScreen', { vesselType: sector.selectedVesselType })
  return (
    <MarketPage
      title={translate('CH_find_vessel_title')}
      navigation={navigation}
      list={list}
      fields={vesselFields(list)}
      foot={{ title: translate('CH_match_vessel'), onPress: match }}
    >
      {(vessel) => <FindVesselItem item={vessel} />}
    </MarketPage>
  )
})
