/*
 * Draws a row of filter buttons above a list and lays the options of the open filter over that
 * list. The choices in force belong to the caller: they come in as chosen and go back through
 * onChoose, while the bar itself remembers just which filter is open. Where several options may be
 * ticked, the panel keeps a draft that reaches the caller on Confirm; a single choice skips the
 * draft.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { GridLayout } from '@/components/display/GridLayout'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { type ShipFilter, type ShipOption, shipFilters } from './shipFilters'

/**
 * Values of options, not their titles. An empty array leaves nothing out; the empty value of "All"
 * is turned into that array and not stored.
 */
type Values = readonly string[]

/** "All" is the option without a value: it is ticked while no other one is. */
const isTicked = ({ value }: ShipOption, ticks: Values) => (value ? ticks.includes(value) : !ticks.length)

/**
 * Builds a new array instead of changing the old one, since React compares state by reference.
 * From ['a'], ticking 'b' gives ['a', 'b']; ticking 'a' instead gives [], and then "All" shows as
 * ticked.
 */
const toggled = (ticks: Values, value: string) => {
  // "All" replaces the other ticks and does not join them.
  if (!value) return []
  return ticks.includes(value) ? ticks.filter((other) => other !== value) : [...ticks, value]
}

interface OptionsProps {
  filter: ShipFilter
  chosen: Values
  /**
   * Receives the whole new selection, which takes the place of the former one. An empty array
   * lifts the filter.
   */
  onChoose(values: Values): void
}

/** A single choice counts at once. Several are ticked first, and forgotten unless they are confirmed. */
const Options = observer(function Options({ filter, chosen, onChoose }: OptionsProps) {
  // The prop is read only when the panel mounts; later changes to it do not reach the ticks. The
  // bar unmounts the panel on closing and keys it by kind, so each opening starts from the choice
  // in force and no ticks carry over from one filter to the next.
  const [ticks, setTicks] = useState(chosen)
  const { options, multiselect } = filter
  return (
    <View style={styles.panel}>
      <GridLayout
        flat={false}
        square={false}
        numColumns={2}
        data={options}
        style={styles.options}
        renderItem={({ item }) => {
          // For a single choice the ticks stay as they were at mounting, because a press goes
          // straight to the caller and the panel closes.
          const isChosen = isTicked(item, ticks)
          return (
            <Touchable
              accessibilityRole={multiselect ? 'checkbox' : 'radio'}
              aria-checked={isChosen}
              style={[styles.option, isChosen && styles.ticked]}
              onPress={() =>
                multiselect ? setTicks(toggled(ticks, item.value)) : onChoose(item.value ? [item.value] : [])
              }
            >
              {item.countryCode && <CountryFlag code={item.countryCode} size={16} />}
              <Text numberOfLines={1} style={[styles.text, isChosen && styles.tickedText]}>
                {item.title}
              </Text>
            </Touchable>
          )
        }}
      />
      {multiselect && (
        <ActionBar
          actions={[
            { title: translate('TL_Reset'), onPress: () => onChoose([]) },
            { title: translate('TL_Confirm'), onPress: () => onChoose(ticks) },
          ]}
        />
      )}
    </View>
  )
})

/**
 * Label of a button. With nothing chosen it is the title of the filter, with one value the title
 * of that option, and with three the filter's title followed by (3), as more then holds two. A
 * first value that no option has also falls back to the title.
 */
function nameOf({ title, options }: ShipFilter, [first, ...more]: Values) {
  // The test for a non-empty value keeps an empty first value from matching "All", whose title
  // would otherwise replace the filter's.
  const name = options.find(({ value }) => value && value === first)?.title
  if (!name) return title
  return more.length > 0 ? `${title} (${more.length + 1})` : name
}

interface ShipFilterBarProps {
  chosen: Record<ShipFilter['kind'], Values>
  onChoose(kind: ShipFilter['kind'], values: Values): void
  /** The list that is narrowed. */
  children: ReactNode
}

/** Three filters in a row. The options of the open one cover the list. */
export const ShipFilterBar = observer(function ShipFilterBar({
  chosen,
  onChoose,
  children,
}: ShipFilterBarProps) {
  // Undefined while no panel is open. The kind is kept and not the filter object, because
  // shipFilters builds new objects on every render and an old one would no longer be found among
  // them.
  const [open, setOpen] = useState<ShipFilter['kind']>()
  const filters = shipFilters()
  const opened = filters.find(({ kind }) => kind === open)
  return (
    <>
      <View style={styles.bar}>
        {filters.map((filter) => {
          const { kind } = filter
          // A filter in force stays highlighted after its panel is closed, so it remains visible
          // that the list is narrowed.
          const isActive = kind === open || chosen[kind].length > 0
          return (
            <Touchable
              key={kind}
              aria-expanded={kind === open}
              style={[styles.button, isActive && styles.active]}
              onPress={() => setOpen(kind === open ? undefined : kind)}
            >
              <Text numberOfLines={1} style={[styles.text, isActive && styles.activeText]}>
                {nameOf(filter, chosen[kind])}
              </Text>
              <RotatingImage
                source={images.icon.arrow_down_grey}
                style={styles.arrow}
                rotate={kind === open}
              />
            </Touchable>
          )
        })}
      </View>
      <View style={styles.room}>
        {children}
        {opened && (
          <View style={StyleSheet.absoluteFill}>
            <Pressable
              accessibilityLabel={translate('Close')}
              style={styles.backdrop}
              onPress={() => setOpen(undefined)}
            />
            <Options
              key={opened.kind}
              filter={opened}
              chosen={chosen[opened.kind]}
              onChoose={(values) => {
                // A single choice, Reset and Confirm all arrive here. A press on the backdrop or
                // on the button closes the panel without reporting anything, and the draft is
                // lost.
                setOpen(undefined)
                onChoose(opened.kind, values)
              }}
            />
          </View>
        )}
      </View>
    </>
  )
})

/**
 * The overlay fills room, not the whole screen, so the buttons above stay uncovered and can close
 * the panel or switch to another filter.
 */
const styles = StyleSheet.create({
  room: { flex: 1 },
  bar: {
    flexDirection: 'row',
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_least,
    backgroundColor: AppColors.white,
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_2,
    minHeight: 34,
    paddingHorizontal: AppDimens.space_6,
    borderWidth: 1,
    borderColor: AppColors.background,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.background,
  },
  active: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  text: { ...textSmallBlack, flexShrink: 1 },
  activeText: { color: AppColors.baseColor },
  arrow: { width: 16, height: 16 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.modalBackdrop },
  panel: {
    overflow: 'hidden',
    borderBottomLeftRadius: AppDimens.space_small,
    borderBottomRightRadius: AppDimens.space_small,
    backgroundColor: AppColors.background,
  },
  options: { padding: AppDimens.space_small },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_6,
    minHeight: 40,
    paddingHorizontal: AppDimens.space_min,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.white,
  },
  ticked: { backgroundColor: AppColors.baseColor },
  tickedText: { color: AppColors.white },
})
