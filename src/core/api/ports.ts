import { isChinese } from '@/core/language/language'
import { paths } from '@/core/settings/ApiEndpoints'
import { send } from './calls'

export interface Port {
  portId: string
  id: string
  name: string
  nameZh: string
  portName: string
  /** The name in the current language. */
  display: string
  /** Tells ports of one name apart. */
  detail?: string
  portCode?: string
  countryId?: string
  countryName?: string
  countryNameZh?: string
  countryCode?: string
  countryCode3d?: string
  lon?: number
  lat?: number
  /** Chosen before, and not to be taken back here. */
  checkedDisabled?: boolean
}

/** Servers and pages have the id and the name under several names. */
export function fillPort<Given extends Partial<Port>>(port: Given): Given & Port {
  const { portId = port.id ?? '', countryName, portCode } = port
  const name = port.name || port.portName || ''
  const nameZh = port.nameZh || name
  const [display, ...detail] = isChinese()
    ? [nameZh, nameZh === name ? undefined : name, port.countryNameZh || countryName, portCode]
    : [name, countryName, portCode]
  return {
    ...port,
    id: portId,
    portId,
    name,
    nameZh,
    portName: port.portName || name,
    display: port.display || display || '',
    detail: detail.filter(Boolean).join(' · '),
  }
}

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

  async getAllPopularPorts() {
    const { data, ...result } = await send<Port[]>(paths.getAllPopularPorts)
    return { ...result, data: data?.map(fillPort) }
  },
}
