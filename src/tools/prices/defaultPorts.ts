/*
 * Gives the five ports to begin with, filled anew at each call, so a kept result would hold its
 * old names after a change of language.
 */
import { fillPort } from '@/core/api/ports'

/**
 * The order counts: the price tab opens with the first, and the comparison colours them by
 * position. The ids are strings because they exceed 2^53, beyond which a number cannot hold every
 * integer exactly.
 */
const PORTS = [
  { portId: '193815923449200000', portCode: 'SGSIN', countryCode: 'SG', name: 'Singapore', nameZh: '新加坡' },
  {
    portId: '193815923801456000',
    portCode: 'AEFJR',
    countryCode: 'AE',
    name: 'Fujairah',
    nameZh: '富查伊拉',
  },
  { portId: '193815931753856992', portCode: 'HKHKG', countryCode: 'HK', name: 'Hong Kong', nameZh: '香港' },
  { portId: '193815939135832000', portCode: 'NLRTM', countryCode: 'NL', name: 'Rotterdam', nameZh: '鹿特丹' },
  { portId: '193815927777656000', portCode: 'CNZOS', countryCode: 'CN', name: 'Zhoushan', nameZh: '舟山' },
]

/** Until the user chooses others. Their names are in the current language. */
export const defaultPorts = () => PORTS.map(fillPort)
