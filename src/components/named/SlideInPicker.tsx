/*
 * Shows a panel of choices over the current screen, sliding in from the right. The show method
 * hands the panel to the overlay layer and keeps the returned handle in a module variable, through
 * which disappear can close it later. The panel draws its rows in one of two looks, depending on
 * the screen name, and passes both looks' presses through the same function. That function closes
 * the panel first and then reports the row with its position. A press on the backdrop closes it
 * with no report.
 */
import { Pressable, ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { Backdrop } from '../overlay/Backdrop'
import { type OverlayHandle, overlays, useAppearance } from '../overlay/overlays'

/** A product category. */
interface Category {
  /**
   * Compared with the selected id by strict equality, so the number 5 does not match the string
   * '5'. It is also the React key of the row, with the name in its place when the id is missing.
   */
  categoryId?: string | number
  categoryName?: string
  impaShort?: string
}

/** A type of orders. */
interface OrderType {
  title?: string
  select?: boolean
}

/**
 * Every field is optional, so one row type serves both looks; the screen name decides which half
 * is read.
 */
export type SlideInRow = Category & OrderType

interface PickerProps<Row> {
  data: Row[]
  selectedCategoryId?: string | number
  clickFunc?: (row: Row, index: number) => void
  /** Product categories for this screen, order types for every other. */
  screen?: string
  /**
   * Goes to the scroll view inside the panel, so the panel's own width and position stay as they
   * are.
   */
  containerStyle?: StyleProp<ViewStyle>
}

/**
 * Serves as both the panel's width and the distance it slides. The two must agree for the panel to
 * start exactly beyond the edge: a screen width of 400 gives 240 for both.
 */
const WIDTH = 0.6 * AppDimens.width
const CATEGORY_SCREEN = 'ShipSupplyFilterScreen'

/**
 * Set by show and read by disappear. It is undefined until the first show, hence the optional call
 * there.
 */
let opened: OverlayHandle | undefined

/** A panel with choices that comes in from the right edge; a choice closes it. */
export const SlideInPicker = {
  show<Row extends SlideInRow>(
    data: Row[],
    selectedCategoryId?: string | number,
    clickFunc?: (row: Row, index: number) => void,
    screen = CATEGORY_SCREEN,
    containerStyle?: StyleProp<ViewStyle>,
  ) {
    const props = { data, selectedCategoryId, clickFunc, screen, containerStyle }
    // The props are fixed at this call. An open panel does not see a new array or selected id that
    // the caller makes afterwards.
    opened = overlays.open((close) => <Panel {...props} close={close} />)
  },
  /** For a screen that leaves, so that no panel outlives it. */
  disappear() {
    opened?.close()
  },
}

function Panel<Row extends SlideInRow>({
  data,
  selectedCategoryId,
  clickFunc,
  screen,
  containerStyle,
  close,
}: PickerProps<Row> & { close: () => void }) {
  const insets = useSafeAreaInsets()
  const appearance = useAppearance()
  // An appearance of 0 puts the panel a full width to the right, and 1 puts it in place. With a
  // width of 240, a value of 0.25 shifts it by 0.75 * 240 = 180. Without an appearance value it
  // counts as 1, so the panel is simply there.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateX: (1 - (appearance?.value ?? 1)) * WIDTH }],
  }))
  const pick = (row: Row, index: number) => {
    // Closing comes before the callback, so anything the callback opens comes after this panel was
    // told to close.
    close()
    clickFunc?.(row, index)
  }

  return (
    <>
      <Backdrop onPress={close} />
      <Animated.View style={[styles.panel, slide]}>
        <ScrollView
          style={containerStyle}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{ paddingTop: insets.top, paddingBottom: insets.bottom }}
        >
          {data.map((row, index) =>
            screen === CATEGORY_SCREEN ? (
              <CategoryRow
                key={row.categoryId ?? row.categoryName}
                category={row}
                isFirst={index === 0}
                isSelected={clickFunc !== undefined && row.categoryId === selectedCategoryId}
                onPress={() => pick(row, index)}
              />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
              <OrderTypePill key={index} type={row} onPress={() => pick(row, index)} />
            ),
          )}
        </ScrollView>
      </Animated.View>
    </>
  )
}

interface CategoryProps {
  category: Category
  isFirst: boolean
  isSelected: boolean
  onPress: () => void
}

/**
 * The code line is left out for the first row and for a row without a code. A second row with the
 * code '17' reads "IMPA 17" above its name.
 */
function CategoryRow({ category, isFirst, isSelected, onPress }: CategoryProps) {
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={isSelected}
      style={[styles.category, isSelected && styles.selectedCategory]}
      onPress={onPress}
    >
      {category.impaShort && !isFirst ? <Text style={styles.code}>IMPA {category.impaShort}</Text> : null}
      <Text style={[styles.name, isSelected && styles.selectedName]}>{category.categoryName}</Text>
      <View style={styles.line} />
    </Pressable>
  )
}

/**
 * The highlight comes from the record's own flag, not from the selected id that the category rows
 * use. A missing flag is turned into false for accessibility.
 */
function OrderTypePill({ type, onPress }: { type: OrderType; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={Boolean(type.select)}
      style={[styles.pill, type.select && styles.selectedPill]}
      onPress={onPress}
    >
      <Text style={[styles.pillText, type.select && styles.selectedPillText]}>{type.title}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: WIDTH,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    backgroundColor: AppColors.white,
    overflow: 'hidden',
  },
  category: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 12, gap: 2 },
  selectedCategory: { backgroundColor: AppColors.lightBlue },
  code: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  name: { fontSize: AppDimens.font_size_normal, color: AppColors.textBlack },
  selectedName: { fontWeight: AppDimens.weight_600, color: AppColors.baseColor },
  line: {
    position: 'absolute',
    left: 20,
    right: 0,
    bottom: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: AppColors.line,
  },
  pill: {
    minHeight: 44,
    justifyContent: 'center',
    marginTop: 20,
    marginHorizontal: 24,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 22,
  },
  selectedPill: { backgroundColor: AppColors.baseColor },
  pillText: { textAlign: 'center', fontSize: AppDimens.font_size_normal, color: AppColors.grey6 },
  selectedPillText: { color: AppColors.white, fontWeight: AppDimens.weight_600 },
})
