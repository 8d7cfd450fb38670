import { paths } from '@/core/settings/ApiEndpoints'
import { readAs, send, withText } from './calls'
import { fillPort, type Port } from './ports'

/** What the chartering services know of places and vessels. */
export const CommonApi = {
  allPorts: () => readAs(send<Port[]>(paths.soPort, { pageSize: 100_000 }), (ports) => ports.map(fillPort)),
  /** `text` follows the path, as "?name=…". */
  vesselSearch: <Data = unknown>(text: string) => send<Data>(withText(paths.vesselSearch, text)),
}
