/*
 * Fetches ports from the server and passes each port that arrives through `fillPort`, so callers
 * get the same filled shape from either request. The other fields of an answer go on unchanged. An
 * answer without data stays without it, so it does not look like an empty list.
 */
import { send } from '@/core/api/calls'
import { paths } from '@/core/settings/ApiEndpoints'
import { fillPort, type Port } from './ports'

export interface PortSearch {
  name?: string
  page?: { size: number; current: number }
  /** The business that asks. */
  forum?: 'bunker' | 'charter' | 'shipSupply' | 'marineService'
  /** Which popular ports, when `needHot` asks for them. */
  hot?: 'popular' | 'marineService' | 'shipSupply'
  needHot?: boolean
}

interface FoundPorts {
  list?: Port[]
  hot?: Port[]
}

export const PortApi = {
  async getCommonSearchPorts(search: PortSearch, loading = false) {
    const { data, ...result } = await send<FoundPorts>(paths.getCommonSearchPorts, search, { loading })
    return {
      ...result,
      data: data && { ...data, list: data.list?.map(fillPort), hot: data.hot?.map(fillPort) },
    }
  },

  async getAllPorts() {
    const { data, ...result } = await send<Port[]>(paths.getAllPorts)
    return { ...result, data: data?.map(fillPort) }
  },
}
