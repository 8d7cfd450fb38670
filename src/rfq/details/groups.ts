import type { AttachedFile, DetailGroup } from '@/core/api/rfq'
import { translate } from '@/i18n/translate'
import type { DetailChild } from '@/kit/record/ItemInfoRow'
import type { DetailVessel } from './VesselInfoCard'

/** What a request says of a vessel, a cargo or a place; of a crew, also who is wanted. */
export interface Facts {
  vesselInfo?: DetailVessel
  cargoId?: string
  info: DetailChild[]
  crewList: DetailChild[][]
}

/** The children of a group, whose shape goes by its name. */
export const childrenOf = <Child>({ children }: DetailGroup) => (children ?? []) as unknown as Child[]

export function factsIn(group: DetailGroup): Facts {
  const { vesselInfo, cargoId } = group as Partial<Facts>
  if (Array.isArray(group.children))
    return { vesselInfo, cargoId, info: childrenOf<DetailChild>(group), crewList: [] }
  const { info = [], crewList = [] } = (group.children ?? {}) as Partial<Facts>
  return { vesselInfo, cargoId, info, crewList }
}

export const filesIn = (group: DetailGroup) => childrenOf<AttachedFile>(group)

/** What a group is called: its name comes from the server. */
export const headingOf = (kind: 'RFQHeader' | 'QuotationHeader', group = '') =>
  group ? translate(`${kind}_${group.replace(/\W/g, '_')}`) : ''
