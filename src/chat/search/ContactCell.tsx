/*
 * Draws a person as a row with portrait, name and company, either as a button or, with
 * isShowCheck, as a checkbox. The state of the box comes from the item and is not kept here; a
 * press only hands the item back to the caller. Without a nickname the company is left out too,
 * and only the portrait remains.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { HighlightedText } from '@/components/display/HighlightedText'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Portrait } from '../list/Portrait'
import type { ChatUser } from '../records'

export interface ContactRecord extends ChatUser {
  /**
   * Has an effect only in rows that show a check mark.
   */
  isCheck?: boolean
  /** Shown, but not to be chosen. */
  disable?: boolean
  /**
   * What to highlight in the name; findContacts adds it to its hits.
   */
  searchKey?: string
}

/**
 * The type of the item is a parameter, so onCellClick gets back the caller's own type with all its
 * fields. The cast at the end of ContactCell keeps this for callers, as observer would lose it.
 */
export interface ContactCellProps<Contact extends ContactRecord> {
  item: Contact
  onCellClick?: (item: Contact) => void
  isShowCheck?: boolean
  isShowSearchKey?: boolean
}

/** Somebody to chat with. */
export const ContactCell = observer(function ContactCell<Contact extends ContactRecord>({
  item,
  onCellClick,
  isShowCheck,
  isShowSearchKey = true,
}: ContactCellProps<Contact>) {
  const { imNickName, companyName, userAvatarUrl, searchKey, isCheck, disable } = item
  const { round_checked_disabled, round_checked, round_unchecked } = images.icon
  // Being disabled comes first: a row that is both checked and disabled shows the disabled mark.
  const mark = disable ? round_checked_disabled : isCheck ? round_checked : round_unchecked
  return (
    <Touchable
      accessibilityRole={isShowCheck ? 'checkbox' : 'button'}
      aria-checked={isShowCheck ? Boolean(isCheck) : undefined}
      disabled={disable || !onCellClick}
      style={styles.row}
      onPress={() => onCellClick?.(item)}
    >
      {isShowCheck && <Picture source={mark} size={22} />}
      <Portrait address={userAvatarUrl} />
      {imNickName ? (
        <View style={styles.texts}>
          <HighlightedText
            text={imNickName}
            searchKey={isShowSearchKey ? searchKey : undefined}
            style={styles.name}
            numberOfLines={1}
          />
          {companyName ? (
            <Text style={styles.company} numberOfLines={1}>
              @{companyName}
            </Text>
          ) : null}
        </View>
      ) : null}
    </Touchable>
  )
}) as <Contact extends ContactRecord>(props: ContactCellProps<Contact>) => React.ReactElement

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: MySize(64),
    paddingHorizontal: AppDimens.space,
    paddingVertical: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: AppDimens.font_size_middle, color: AppColors.textBlack },
  company: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
})
