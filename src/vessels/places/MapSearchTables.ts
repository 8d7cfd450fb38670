import { StyleSheet } from 'react-native'
import { MAP_IMAGES, PORT_ICON } from '../map/constants'

const pictureOf = (sector: string) => MAP_IMAGES[`APP_${sector}_LINE`]

const badge = (background: string, color: string) => ({
  fontSize: 12,
  paddingHorizontal: 4,
  borderRadius: 7,
  overflow: 'hidden' as const,
  backgroundColor: `rgba(${background}, 0.5)`,
  color: `rgba(${color}, 0.8)`,
})

const BUTTON = 162.4

/** How ships and ports look in lists of the map search, and what their reports mean. */
export const MapSearchTables = {
  /** The signs of the map, by the kind of a ship. */
  shipType: {
    cargo: pictureOf('DRY BULK'),
    fishing: pictureOf('OTHER'),
    other: pictureOf('OTHER'),
    passenger: pictureOf('YACHT'),
    pleasurecraft: pictureOf('YACHT'),
    sailing: pictureOf('YACHT'),
    tanker: pictureOf('TANKER'),
    tug: pictureOf('OTHER'),
    Anchor: MAP_IMAGES[PORT_ICON],
  },
  portType: { Port: MAP_IMAGES[PORT_ICON] },
  shipTypeColor: StyleSheet.create({
    tanker: badge('255, 108, 108', '96, 0, 0'),
    cargo: badge('255, 251, 128', '135, 84, 0'),
    fishing: badge('255, 108, 250', '104, 0, 90'),
    other: badge('239, 239, 239', '108, 108, 108'),
    passenger: badge('173, 165, 255', '17, 0, 94'),
    pleasurecraft: badge('255, 203, 130', '90, 35, 0'),
    sailing: badge('90, 255, 127', '1, 82, 30'),
    tug: badge('164, 243, 255', '0, 92, 121'),
  }),
  /** Where the panel and the button above it begin, by the height of the window. */
  getTopHeight: {
    812: { details: 316.68, favorite: BUTTON },
    667: { details: 286.81, favorite: BUTTON },
    640: { details: 320, favorite: BUTTON },
    602: { details: 294.98, favorite: (BUTTON * 50) / 57 },
    592: { details: 296, favorite: (BUTTON * 50) / 57 },
  },
  /** By the code that ships report. */
  navStatusList: [
    'Underway',
    'Anchored',
    'Not under command',
    'Restricted maneuverability',
    'Ship draught limiting movement',
    'Moored',
    'Aground',
    'Engaged in fishing',
    'Under way sailing',
    '(Res. for dangerous goods)',
    '(Res. for dangerous goods)',
    'Power-driven towing astern',
    'Power-driven towing alongside',
    '(Res. for future use)',
    'AIS-SART / AIS-MOB / AIS-EPIRB',
    'Undefined (default)',
  ],
} as const
