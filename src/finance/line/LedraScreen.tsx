import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { Backdrop } from '@/components/overlay/Backdrop'
import { Overlay } from '@/components/overlay/overlays'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onBackKey } from '@/platform/backKey'
import { Banner, Benefits, FindOutMore, HowToUse } from './About'
import { CreditLimitEnquiryCard } from './EnquiryCard'
import { IndicativeCredit } from './IndicativeCredit'
import { LedraStore } from './LedraStore'
import { leaveCredit } from './leaveCredit'

const IndicativeCreditModal = observer(function IndicativeCreditModal() {
  const { isIndicativeCreditModalVisible, closeIndicativeCreditModal } = LedraStore
  return (
    <Overlay visible={isIndicativeCreditModalVisible} onClose={closeIndicativeCreditModal}>
      <Backdrop onPress={closeIndicativeCreditModal} />
      <View style={styles.dialog} pointerEvents="box-none">
        <IndicativeCredit />
      </View>
    </Overlay>
  )
})

/** Presents the credit line to a company that has none. */
export default observer(function LedraScreen({ navigation }: ScreenProps) {
  useEffect(
    () =>
      onBackKey(() => {
        const isShown = navigation.isFocused()
        if (isShown) leaveCredit(navigation)
        return isShown
      }),
    [navigation],
  )
  return (
    <RecordPage
      title={translate('CD_title_ledra')}
      onLeftPress={() => leaveCredit(navigation)}
      navigation={navigation}
    >
      <Banner />
      <CreditLimitEnquiryCard />
      <Benefits />
      <HowToUse />
      <FindOutMore />
      <IndicativeCreditModal />
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  dialog: { flex: 1, justifyContent: 'center', padding: AppDimens.space },
})
