import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import type { CartGroup } from '../records'

interface StoreHeadProps {
  group: Omit<CartGroup, 'data'> & { data: readonly { storeId: string }[] }
  /** Before the name, as a tick. */
  children?: ReactNode
}

/** Whose the lines below it are. */
export const StoreHead = observer(function StoreHead({ group, children }: StoreHeadProps) {
  const { sectionId, sectionTitle, sectionImage, isByHrb, data } = group
  const storeId = data[0]?.storeId ?? sectionId
  const { tag_hrb_cn, tag_hrb_en } = images.shipSupply
  return (
    <View style={styles.head}>
      {children}
      {isByHrb === 1 ? (
        <Picture source={isChinese() ? tag_hrb_cn() : tag_hrb_en()} style={styles.tag} contentFit="contain" />
      ) : (
        <PlaceholderImage source={{ uri: sectionImage }} style={styles.logo} />
      )}
      <Text
        numberOfLines={1}
        accessibilityRole="link"
        style={styles.name}
        onPress={() => NavigationService.push('SupplierStoreDetailScreen', { storeId })}
      >
        {sectionTitle}
      </Text>
    </View>
  )
})

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 48,
    paddingHorizontal: AppDimens.space,
  },
  tag: { width: 60, height: 18 },
  logo: { width: 24, height: 24, borderRadius: 4, overflow: 'hidden' },
  name: { ...cardTitle, flex: 1 },
})
