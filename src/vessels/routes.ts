import { defineRoutes } from '@/core/navigation/defineRoutes'

/** Vessels and ports on the map. */
type VesselRoutes = {}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<VesselRoutes> {}
}

export const VesselRouters = defineRoutes<VesselRoutes>({})
