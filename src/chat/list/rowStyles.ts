import { StyleSheet } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'

/** A picture with a number, a title with a time, and a line under them: conversations and notices look alike. */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: MySize(72),
    paddingLeft: AppDimens.space,
    backgroundColor: AppColors.white,
  },
  badge: { position: 'absolute', top: -5, left: '100%', marginLeft: -11 },
  texts: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    gap: AppDimens.space_4,
    paddingRight: AppDimens.space,
    paddingVertical: AppDimens.space_small,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  title: {
    flex: 1,
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  time: { fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  content: { fontSize: AppDimens.font_size_normal, color: AppColors.textLabel },
})
