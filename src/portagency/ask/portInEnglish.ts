import { PortApi } from '@/core/api/ports'
import type { PortCallParams } from '../routes'

type CallPort = NonNullable<PortCallParams['port']>

/** Calls go out with the English name of their port. One that is read again may have it in the reader's language. */
export async function portInEnglish(port: CallPort): Promise<CallPort> {
  const search = { name: port.name, page: { size: 20, current: 1 } }
  const { data } = await PortApi.getCommonSearchPorts(search)
  const found = data?.list?.find(({ portId }) => portId === port.portId)
  return { ...port, name: found?.name ?? port.name }
}
