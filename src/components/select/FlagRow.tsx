/*
 * Draws one row of a port or country list: flag, one or two lines of text, a text at the end, and
 * a mark of selection. `FlagRow` holds no state; whether it is selected comes from the caller, and
 * a tap only calls `onPress`. Both lines go through `FoundText`, which colours the part that
 * matches the search.
 */
import { use } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { plain } from '@/common/pinyin'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { ArePicturesDue } from '@/components/look/PicturesLater'

/** A text with the part that a search found in colour. */
export function FoundText({ text, search }: { text: string; search: string }) {
  // Both sides are made plain before they are compared, so the match does not depend on how either
  // is written.
  const wanted = plain(search.trim())
  // A blank search has to be caught here, because `indexOf` finds an empty string at 0.
  const at = wanted ? plain(text).indexOf(wanted) : -1
  if (at < 0) return text
  // The place found in the plain text cuts the original one, so this relies on both having the
  // same length. For "Singapore" and "gap", `at` is 3 and `end` is 6, and "gap" is coloured.
  const end = at + wanted.length
  return (
    <>
      {text.slice(0, at)}
      <Text style={styles.found}>{text.slice(at, end)}</Text>
      {text.slice(end)}
    </>
  )
}

/**
 * The box keeps its size while the picture is held back, so the texts do not move when the flag
 * appears.
 */
const Flag = ({ code }: { code: string }) => (
  <View style={styles.flag}>{use(ArePicturesDue) && <CountryFlag code={code} size={FLAG} />}</View>
)

export interface FlagRowProps {
  /** Of the flag, in two letters; without one the row has no room for it. */
  code?: string
  text: string
  /** The second line. */
  detail?: string
  /**
   * Stands in the second line after a slash, so it needs a `detail` to show. Only undefined hides
   * it; 0 is shown.
   */
  price?: string | number
  /** At the right end, after a "+". */
  end?: string | number
  /**
   * Colours the first match in each line; it does not filter, so a row without a match still
   * shows.
   */
  search?: string
  /**
   * With `isMultiple` it fills the box; otherwise it colours the text and adds a tick.
   */
  isSelected?: boolean
  /** One of several: it has a round box. */
  isMultiple?: boolean
  disabled?: boolean
  onPress?: () => void
}

/** A port or a country to choose. */
export function FlagRow({ search = '', isSelected = false, isMultiple, disabled, ...row }: FlagRowProps) {
  const { round_checked, round_checked_disabled, round_unchecked, tick } = images.icon
  // Used only with `isMultiple`. Being disabled changes the look of a checked box, while an
  // unchecked one stays the same.
  const box = isSelected ? (disabled ? round_checked_disabled : round_checked) : round_unchecked
  return (
    <Touchable
      accessibilityRole={isMultiple ? 'checkbox' : 'button'}
      {...(isMultiple ? { 'aria-checked': isSelected } : { 'aria-selected': isSelected })}
      disabled={disabled}
      style={styles.row}
      onPress={row.onPress}
    >
      {row.code !== undefined && <Flag code={row.code} />}
      <View style={styles.texts}>
        <Text style={[styles.text, isSelected && !isMultiple && styles.found]}>
          <FoundText text={row.text} search={search} />
        </Text>
        {row.detail ? (
          <Text style={styles.detail}>
            <FoundText text={row.detail} search={search} />
            {row.price !== undefined && <Text style={styles.price}> /{row.price}</Text>}
          </Text>
        ) : null}
      </View>
      {row.end !== undefined && row.end !== '' && <Text style={styles.end}>+{row.end}</Text>}
      {isMultiple ? <Picture source={box} size={22} /> : isSelected && <Picture source={tick} size={22} />}
    </Touchable>
  )
}

/**
 * The side of both the picture and the box kept for it; they have to match, or the row would
 * shift.
 */
const FLAG = 28

const styles = StyleSheet.create({
  flag: { width: FLAG, height: FLAG },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: 52,
    paddingHorizontal: AppDimens.space,
    paddingVertical: AppDimens.space_min,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, gap: 2 },
  text: { fontSize: AppDimens.font_item_title, color: AppColors.textBlack },
  detail: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  price: { fontWeight: AppDimens.weight_500, color: AppColors.textBlack },
  end: { fontSize: AppDimens.font_size_normal, color: AppColors.textLabel },
  found: { color: AppColors.baseColor },
})
