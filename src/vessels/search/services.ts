import { observable, runInAction } from 'mobx'
import type { RouteFor } from '@/core/navigation/AppRoutes'

/** A line of business, as the menu of the map offers it. */
export interface MapService {
  code: string
  /** Translation key. */
  title: string
  route: RouteFor
  params?: object
}

const known = observable.box<readonly MapService[]>([], { deep: false })

/** Whoever knows all lines of business names them here. */
export const setServicesOnMap = (services: readonly MapService[]) => runInAction(() => known.set(services))

export const servicesOnMap = () => known.get()
