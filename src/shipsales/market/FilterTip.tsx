import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { VESSEL_ON_SALE_TIP } from '@/common/AppStorage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { loadValue, saveValue } from '@/core/storage/stored'
import { translate } from '@/i18n/translate'

const LASTS = 3000

/** Points at the filter above it, for a moment and only the first time. */
export const FilterTip = observer(function FilterTip() {
  const [isShown, show] = useState(false)
  useEffect(() => {
    let isOpen = true
    let timer: ReturnType<typeof setTimeout>
    void loadValue<boolean>(VESSEL_ON_SALE_TIP).then((hasSeen) => {
      if (hasSeen || !isOpen) return
      show(true)
      void saveValue(VESSEL_ON_SALE_TIP, true)
      timer = setTimeout(() => show(false), LASTS)
    })
    return () => {
      isOpen = false
      clearTimeout(timer)
    }
  }, [])
  if (!isShown) return null
  return (
    <View pointerEvents="none" style={styles.tip}>
      <View style={styles.arrow} />
      <Text style={styles.text}>{translate('SP_Tap_here_for')}</Text>
    </View>
  )
})

const styles = StyleSheet.create({
  tip: { position: 'absolute', top: 0, left: AppDimens.space_small },
  arrow: {
    width: 0,
    height: 0,
    marginLeft: AppDimens.space_huge,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderBottomWidth: 6,
    borderColor: AppColors.transparent,
    borderBottomColor: AppColors.darkGrey,
  },
  text: {
    paddingHorizontal: AppDimens.space_least,
    paddingVertical: AppDimens.space_min,
    borderRadius: AppDimens.space_4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.white,
    backgroundColor: AppColors.darkGrey,
  },
})
