import { isChinese } from '@/core/language/language'

export const PopularPortTypeNone = 0
export const PopularPortTypeBunker = 1
export const PopularPortTypeShipSupply = 2
/** Marine services: they search ports of their own, and are to be had at the popular ones. */
export const PopularPortTypeMS = 3
export type PopularPortType = 0 | 1 | 2 | 3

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

/** Callers read the id and the name under several names. */
export function fillPort<Given extends Partial<Port>>(port: Given): Given & Port {
  const { name = '', portId = port.id ?? '', countryName, portCode } = port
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
