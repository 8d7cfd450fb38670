import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import type { ObsUuKeyArray } from '@/common/ObsUuKeyArray'
import { Touchable } from '@/components/buttons/Touchable'
import { textNormalWhite } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

interface ChosenSuppliers {
  preSelects?: ObsUuKeyArray<object>
  /** Handed back as it came. */
  preStore?: unknown
  naviCbFun?(suppliers: object[], preStore?: unknown): void
}

export interface TopRightBtnProps {
  navigation: Pick<ScreenNavigation, 'goBack'>
  route: { params?: ChosenSuppliers }
}

/** Confirms the choice of a supplier screen, from its header. */
export const TopRightBtn = observer(function TopRightBtn({ navigation, route }: TopRightBtnProps) {
  const { preSelects, preStore, naviCbFun } = route.params ?? {}
  const confirm = () => {
    naviCbFun?.([...(preSelects?.list ?? [])], preStore)
    navigation.goBack()
  }
  return (
    <Touchable style={styles.button} onPress={confirm}>
      <Text maxFontSizeMultiplier={1.4} style={textNormalWhite}>
        {`${translate('lang_Confirm')} (${preSelects?.length ?? 0})`}
      </Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({ button: { minHeight: 44, justifyContent: 'center' } })
