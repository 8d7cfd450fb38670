import { type ReactNode, useEffect } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'

/** In place of the search for a vessel: finds the first at once. */
export function VesselPortSearch({
  route,
  navigation,
}: ScreenProps<{ naviCbfun(vessel: object): void }>): ReactNode {
  useEffect(() => {
    route.params.naviCbfun({ vesselId: '7', nameOfShip: 'Lantern Grace', imo: 9630016 })
    navigation.goBack()
  }, [route, navigation])
  return null
}
