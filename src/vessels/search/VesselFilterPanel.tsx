/*
 * Lets the user tick vessel types, deadweight and age ranges, and hands the choice over as a
 * VesselFilter. Ticks change freely while the sheet is open, and only Confirm makes them the state
 * to return to. The helpers toggled and selection keep "All" apart from single values and turn
 * ticks into what the store understands.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { VESSEL_TYPES } from '@/common/VesselTypes'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TagView } from '@/components/display/TagGroup'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { FilterSheet } from '@/kit/lists/FilterSheet'
import { typeName } from '../details/VesselHeading'
import { DWT_RANGES, FILTER_VALUE_ALL, OTHER } from '../map/constants'
import type { VesselFilter } from './VesselSearchStore'

type Group = keyof VesselFilter
type Options = readonly (readonly [value: string, text: string])[]
/** Of each group, what is ticked. */
type Ticks = Record<Group, readonly string[]>

/**
 * Where the panel starts and what Reset goes back to. It is shared, so ticks are replaced by new
 * objects and never changed in place.
 */
const ALL: Ticks = {
  vesselType: [FILTER_VALUE_ALL],
  dwtRange: [FILTER_VALUE_ALL],
  ageRange: [FILTER_VALUE_ALL],
}

/**
 * A function and not a constant, so that the texts are translated at each render and not once when
 * the module loads.
 */
const groups = (): [Group, title: string, Options][] => [
  ['vesselType', 'TL_Vessel_Type', [...VESSEL_TYPES, OTHER].map((type) => [type, typeName(type)])],
  ['dwtRange', 'TL_DWT', DWT_RANGES],
  [
    'ageRange',
    'TL_Age',
    [
      ['5-', translate('TL_Age_Less_Than_5_Years')],
      ['5-10', translate('TL_Age_5_10_Years')],
      ['11-15', translate('TL_Age_11_15_Years')],
      ['15+', translate('TL_Age_Great_Than_15_Years')],
    ],
  ],
]

/** "All" stands alone. */
function toggled(ticked: readonly string[], value: string) {
  // A second press unticks, and may leave the group empty: ['5-'] pressed at '5-' becomes [].
  if (ticked.includes(value)) return ticked.filter((other) => other !== value)
  // Pressing "All" clears the single values, and a single value clears "All": from "All", a press
  // on '5-' gives ['5-'], and '11-15' after it gives ['5-', '11-15'].
  return value === FILTER_VALUE_ALL
    ? [value]
    : [...ticked.filter((other) => other !== FILTER_VALUE_ALL), value]
}

/**
 * An empty group becomes undefined and not an empty array, because an array is truthy and the
 * screen would then take the group for ticked. The copy keeps the caller off the panel's own
 * state.
 */
const selection = (ticked: readonly string[]) => {
  if (ticked.includes(FILTER_VALUE_ALL)) return FILTER_VALUE_ALL
  return ticked.length > 0 ? [...ticked] : undefined
}

interface VesselFilterPanelProps {
  visible: boolean
  onClose(): void
  onConfirm(filter: VesselFilter): void
}

/** Which ships are on the map. */
export const VesselFilterPanel = observer(function VesselFilterPanel({
  visible,
  onClose,
  onConfirm,
}: VesselFilterPanelProps) {
  // Both states outlast the closing of the sheet, as the screen keeps the panel mounted and only
  // switches visible.
  const [confirmed, setConfirmed] = useState(ALL)
  const [ticks, setTicks] = useState(ALL)
  const close = () => {
    // Closing drops what was not confirmed, a Reset included: with '5-' confirmed and '5-10'
    // ticked after it, the sheet opens again with '5-' alone.
    setTicks(confirmed)
    onClose()
  }
  const confirm = () => {
    setConfirmed(ticks)
    onClose()
    onConfirm({
      vesselType: selection(ticks.vesselType),
      dwtRange: selection(ticks.dwtRange),
      ageRange: selection(ticks.ageRange),
    })
  }
  return (
    <FilterSheet
      visible={visible}
      onClose={close}
      foot={
        <ActionBar
          actions={[
            { title: translate('TL_Reset'), onPress: () => setTicks(ALL) },
            { title: translate('TL_Confirm'), onPress: confirm },
          ]}
        />
      }
    >
      {groups().map(([group, title, options]) => (
        <View key={group} style={styles.group}>
          <Text style={styles.title}>{translate(title)}</Text>
          <View style={styles.options}>
            {[[FILTER_VALUE_ALL, translate('TL_All')] as const, ...options].map(([value, name]) => (
              <TagView
                key={value}
                disabled={false}
                data={{ name, checked: ticks[group].includes(value) }}
                onPress={() => setTicks({ ...ticks, [group]: toggled(ticks[group], value) })}
              />
            ))}
          </View>
        </View>
      ))}
    </FilterSheet>
  )
})

const styles = StyleSheet.create({
  group: { gap: AppDimens.space_least, padding: AppDimens.space_small },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
})
