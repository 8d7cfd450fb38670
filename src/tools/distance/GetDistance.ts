import type { SeaRoute } from '@/core/api/places'
import { addressOf } from '@/core/settings/operations'
import { paths } from '../endpoints'
import { http, persistently } from '../toolsService'

/** The whole route in one call. A port goes by its English name, whatever the user reads. */
export const GetDistance = (ports: readonly { name: string }[]) =>
  persistently(() =>
    http.post<SeaRoute>(addressOf(paths.ds_distance), {
      AntiMeridian: false,
      AntiPiracy: false,
      Ports: ports.map(({ name }) => name),
      RoutingPoints: [],
    }),
  )
