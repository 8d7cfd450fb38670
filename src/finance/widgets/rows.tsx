import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'

interface ItemInfoViewProps {
  title: string
  value?: string | number
  /** Only `false` leaves out the line below. */
  showLine?: boolean
}

/** A name at the left, and its value at the right. */
export const ItemInfoView = ({ title, value, showLine }: ItemInfoViewProps) => (
  <View style={[styles.info, showLine !== false && styles.line]}>
    <Text style={[textNormalBlack, styles.title]}>{title}</Text>
    <Text style={[textNormalGrey, styles.value]}>{value}</Text>
  </View>
)

export const ItemRowView = ({ children }: { children?: ReactNode }) => (
  <View style={styles.row}>{children}</View>
)

export const TitleSubtitleRow = ({ title, subTitle }: { title: string; subTitle?: string }) => (
  <ItemRowView>
    <Text style={textSmallGrey}>{title}</Text>
    <Text style={styles.subTitle}>{subTitle}</Text>
  </ItemRowView>
)

const styles = StyleSheet.create({
  info: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: 44,
    paddingVertical: AppDimens.space_min,
  },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: AppColors.line },
  title: { flex: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
  row: {
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  subTitle: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
})
