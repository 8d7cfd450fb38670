import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Stars } from '@/components/display/Stars'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'

export interface SuppliersItemProps {
  item: { name?: string; logoUrl?: string; rating?: number }
  /** In place of its rating. */
  under?: ReactNode
  isCheck?: boolean
  /** Shown as chosen for good. */
  disable?: boolean
  /** The whole row can be pressed, not only its box. */
  itemPress?: boolean
  onPress?: () => void
}

/** A supplier to be chosen. */
export const SuppliersItem = observer(function SuppliersItem(props: SuppliersItemProps) {
  const { item, under, disable, itemPress, onPress } = props
  const { name = '' } = item
  const checked = Boolean(disable || props.isCheck)
  const company = (
    <>
      <RemoteImage source={item.logoUrl} style={styles.logo} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={textNormalBlack}>
          {name}
        </Text>
        {under === undefined ? <Stars value={item.rating} size={12} /> : under}
      </View>
    </>
  )
  if (itemPress)
    return (
      <CheckBox
        atEnd
        checked={checked}
        disabled={disable}
        accessibilityLabel={name}
        style={styles.row}
        onPress={onPress}
      >
        {company}
      </CheckBox>
    )
  return (
    <View style={styles.row}>
      {company}
      <CheckBox checked={checked} disabled={disable} accessibilityLabel={name} onPress={onPress} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small, minHeight: 52 },
  logo: { width: 26, height: 26, borderRadius: AppDimens.radius, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_2 },
})
