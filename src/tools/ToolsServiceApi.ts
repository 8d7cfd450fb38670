import { send, withText } from '@/core/api/calls'
import type { Operation } from '@/core/settings/operations'
import { agenciesAt } from '@/vessels'
import { paths } from './endpoints'
import { raw } from './toolsService'

/** The service takes the text as the last piece of its path. */
const about = (what: Operation<'GET'>, text: string) => send<unknown>(withText(what, text), raw)

/** Ports, vessels and agencies as the tools know them. */
export const ToolsServiceApi = {
  searchPort: (name: string) =>
    send<unknown>(
      paths.searchPort,
      { condition: { name, AtoBviaC_only: true }, pageSize: 50, start: 0 },
      raw,
    ),
  vesselSearch: (query: object) => send<unknown>(paths.valuatorSearch, query, raw),
  getAllVVField: (type: string) => about(paths.allField, type),
  vesselFind: (query: object) => send<unknown>(paths.vesselFind, query, raw),
  vesselFindByPhrase: (query: object) => send<unknown>(paths.vesselFindByPhrase, query, raw),
  portFind: (query: object) => send<unknown>(paths.portFind, query, raw),
  terminal: (portId: string) => about(paths.terminal, portId),
  berth: (terminalId: string) => about(paths.berth, terminalId),
  /** Nothing without a port. */
  agency: async (portId?: string) =>
    portId ? send<unknown>(paths.agency, agenciesAt(portId), raw) : undefined,
}
