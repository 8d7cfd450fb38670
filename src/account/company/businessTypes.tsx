import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { BusinessType } from '@/core/roles/roles'
import type { UserRecord } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'

type User = Pick<UserRecord, 'bizType'>

const { CargoOwner, ShipOwner, Supplier, AllSupplier, HRBSupplier } = BusinessType
const suppliers = [Supplier, AllSupplier, HRBSupplier].map(({ code }) => code)

/** A picture of what the user's company does. */
export function GetBizIcon(user?: User) {
  const { icon } = images
  if (!user) return icon.default_failed
  if (user.bizType === CargoOwner.code) return icon.cargoOwner
  if (user.bizType === ShipOwner.code) return icon.shipowner
  return suppliers.includes(user.bizType) ? icon.supplier : icon.crewing
}

/** What the user's company is. */
export const GetBizTitle = (user?: User) =>
  translate((Object.values(BusinessType).find(({ code }) => code === user?.bizType) ?? Supplier).titleKey)

/** Heads the kinds of companies to choose from. */
export const BusinessTypeTitle = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {title}
  </Text>
)

interface CardProps {
  title: string
  icon: PictureSource
  color: string
  onPress: () => void
}

/** One of them. */
export const BusinessTypeCard = ({ title, icon, color, onPress }: CardProps) => (
  <Touchable style={[styles.card, { backgroundColor: color }]} onPress={onPress}>
    <Text style={styles.name}>{title}</Text>
    <Picture source={icon} size={54} tintColor={AppColors.white} />
  </Touchable>
)

const big = { fontSize: 20, fontWeight: AppDimens.weight_bold } as const

const styles = StyleSheet.create({
  title: { ...big, marginLeft: 10, marginBottom: 5, color: AppColors.textBlack },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
    margin: 10,
    marginTop: AppDimens.space_small,
    padding: 22,
    borderRadius: 3,
    boxShadow: '2px 4px 4px rgba(0, 0, 0, 0.22)',
  },
  name: { ...big, flex: 1, color: AppColors.white },
})
