import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { PagesList } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { EVENT_REFRESH_CHARTERING_FLEET } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { FleetVesselCard } from './FleetVesselCard'
import { fleetPages } from './fleetPages'

interface FleetListProps {
  navigation: ScreenNavigation
  /** Leaves out what is not on the market. */
  isOpenVessels?: boolean
  /** Among the user's own deals. */
  isInMe?: boolean
}

/** The vessels of the user's company; a guest sees those that were posted from this phone. */
export const FleetList = observer(function FleetList({ navigation, isOpenVessels, isInMe }: FleetListProps) {
  const [pages] = useState(() => fleetPages(isOpenVessels))
  useRefresh(pages.refresh, onOpen, onSignIn, onEvent(EVENT_REFRESH_CHARTERING_FLEET))
  return (
    <PagesList
      pages={pages}
      emptyText={translate(isOpenVessels ? 'CH_button_have_no_vessels' : 'CH_button_Add_Vessel_to_your_flee')}
      contentContainerStyle={{ paddingBottom: AppDimens.space_small }}
      renderItem={(vessel) => (
        <FleetVesselCard
          vessel={vessel}
          navigation={navigation}
          hidesStatus={isOpenVessels}
          isInMe={isInMe}
        />
      )}
    />
  )
})
