import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import type { useFold } from './useFold'

export interface FoldLinkProps extends Pick<ReturnType<typeof useFold>, 'folds' | 'isOpen' | 'toggle'> {
  /** Keys of its texts. */
  more?: string
  less?: string
}

/** Under the first of many: shows the rest. Nothing where all are shown anyway. */
export const FoldLink = observer(function FoldLink({
  folds,
  isOpen,
  toggle,
  more = 'see_more',
  less = 'Fold',
}: FoldLinkProps) {
  if (!folds) return null
  return (
    <Touchable aria-expanded={isOpen} style={styles.link} onPress={toggle}>
      <Text style={styles.text}>{translate(isOpen ? less : more)}</Text>
      <RotatingImage
        source={images.icon.arrow_down}
        tintColor={AppColors.baseColor}
        style={styles.arrow}
        rotate={isOpen}
      />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_4,
    minHeight: 44,
  },
  text: { fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
  arrow: { width: 18, height: 18 },
})
