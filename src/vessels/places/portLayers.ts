import { isChinese } from '@/core/language/language'
import type { MapLayer } from '@/platform/mapParts'
import { PORT_ICON } from '../map/constants'

/** Thousands of ports: dots from afar, then signs, and names once there is room for them. */
export const portLayers = (id: string): MapLayer[] => [
  {
    id: `${id}-dots`,
    type: 'circle',
    paint: {
      'circle-radius': ['interpolate', ['linear'], ['zoom'], 2, 1.5, 6, 4],
      'circle-color': '#0B4F8A',
      'circle-stroke-color': '#FFFFFF',
      'circle-stroke-width': 0.8,
    },
  },
  {
    id: `${id}-signs`,
    type: 'symbol',
    layout: {
      'icon-image': PORT_ICON,
      'icon-size': ['interpolate', ['linear'], ['zoom'], 4, 0.7, 9, 1.1],
      'text-field': [
        'step',
        ['zoom'],
        '',
        6,
        isChinese() ? ['coalesce', ['get', 'nameZh'], ['get', 'name']] : ['get', 'name'],
      ],
      'text-font': ['sans-serif'],
      'text-size': 11,
      'text-anchor': 'top',
      'text-offset': [0, 0.9],
      'text-optional': true,
    },
    paint: { 'text-color': '#14263A', 'text-halo-color': '#FFFFFF', 'text-halo-width': 1.2 },
  },
]
