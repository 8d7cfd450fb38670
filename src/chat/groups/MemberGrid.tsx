/*
 * Draws members and the add and remove buttons as one grid of five columns. The store decides
 * which cells there are and in what order; the grid tells a button from a member by the cell's
 * type. Presses go back to the parent, through onMember for a person and onChange for a button.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { PORTRAIT, Portrait } from '../list/Portrait'
import type { ChatUser } from '../records'
import type { MemberCell } from './ChatGroupStore'

interface MemberGridProps {
  /**
   * Buttons count as cells. An owner's group of 20 with room for more gives 13 members and two
   * buttons in the short list, which fills three rows of five.
   */
  cells: readonly MemberCell[]
  /** Left out for whoever cannot be written to. */
  onMember: (member: ChatUser) => (() => void) | undefined
  onChange: (isRemoving: boolean) => void
}

/** Who takes part, and the buttons that change it. */
export const MemberGrid = observer(function MemberGrid({ cells, onMember, onChange }: MemberGridProps) {
  const draw = (cell: MemberCell) => {
    // Members have no type, so past this branch the cell is known to be a ChatUser.
    if (cell.type) {
      const isRemoving = cell.type === 'remove'
      return (
        <Touchable
          accessibilityLabel={translate(isRemoving ? 'IM_Remove' : 'lang_Add')}
          style={styles.cell}
          onPress={() => onChange(isRemoving)}
        >
          <View style={styles.change}>
            <View style={styles.bar} />
            {!isRemoving && <View style={[styles.bar, styles.upright]} />}
          </View>
        </Touchable>
      )
    }
    // Asked while drawing, not at the press: without a handler the cell is disabled from the
    // start, though portrait and name still show.
    const open = onMember(cell)
    return (
      <Touchable disabled={!open} style={styles.cell} onPress={open}>
        <Portrait address={cell.userAvatarUrl} />
        <Text style={styles.name} numberOfLines={2}>
          {cell.imNickName}
        </Text>
      </Touchable>
    )
  }
  return (
    <GridLayout
      data={cells}
      numColumns={5}
      spacing={AppDimens.space_min}
      square={false}
      flat={false}
      renderItem={({ item }) => draw(item)}
      style={styles.grid}
    />
  )
})

/**
 * Both bars are absolute and centred in the same box. One alone makes a minus; the second, turned
 * by 90 degrees, makes it a plus.
 */
const styles = StyleSheet.create({
  grid: { padding: AppDimens.space, backgroundColor: AppColors.white },
  cell: { alignItems: 'center', gap: AppDimens.space_6, minHeight: MySize(72) },
  change: {
    alignItems: 'center',
    justifyContent: 'center',
    width: PORTRAIT,
    height: PORTRAIT,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: AppColors.lightGrey,
    borderRadius: PORTRAIT / 5,
  },
  bar: { position: 'absolute', width: 18, height: 2, borderRadius: 1, backgroundColor: AppColors.labelColor },
  upright: { transform: [{ rotate: '90deg' }] },
  name: {
    maxWidth: '100%',
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    color: AppColors.labelColor,
  },
})
