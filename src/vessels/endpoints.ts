// The map of vessels and ports. Where a path ends in "/", an id or a kind follows directly.

export const vesselFind = 'vessel/find'
export const vesselFindByPhrase = 'tools/vessels'
export const vesselDetailGql = 'hrbdata/vessel'

export const portFind = 'tools/ports'
export const terminal = 'tools/terminals/'
export const berth = 'tools/berths/'
export const agency = 'tools/port-agents'
