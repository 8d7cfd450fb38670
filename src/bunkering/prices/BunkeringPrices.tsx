import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { VesselNameField } from '@/components/named/VesselNameField'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { pullToRefresh, useSpinner } from '@/components/page/spinner'
import { PortPriceChart } from '@/components/prices/PortPriceChart'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { FeedbackEntry } from '@/rfq'
import { EtaRangeRow } from '../enquiry/EtaRangeRow'
import type { EnquiryParams } from '../routes'
import { CrudeStrip } from './CrudeStrip'
import { bunkeringPricesStore } from './PortPricesStore'
import { PriceBoardStore } from './PriceBoardStore'
import { PriceTable } from './PriceTable'
import { useBoardReports } from './useBoardReports'

/** Today's bunker prices of the ports that matter to the user. Each of them begins an enquiry. */
export default observer(function BunkeringPrices({ navigation }: { navigation: ScreenNavigation }) {
  const [store] = useState(() => new PriceBoardStore())
  const { report, onScroll } = useBoardReports()
  const [isPulled, setPulled] = useState(false)
  const isSpinning = useSpinner(isPulled)
  // Each user has ports of their own.
  useRefresh(store.open, onOpen, onSignIn)
  useRefresh(store.renew, onReturn(navigation))

  const refresh = async () => {
    setPulled(true)
    await store.refresh()
    setPulled(false)
  }
  const enquire = (step: Parameters<typeof report>[0], start: EnquiryParams) => {
    report(step)
    navigation.navigate('SendingBunkeringEnquiryScreen', start)
  }
  const { portsIsNull } = store
  const { allGrade, prices } = bunkeringPricesStore
  const { records = [], recentPortsRecords = [] } = prices.data ?? {}
  const sections = [
    { rows: records },
    ...(recentPortsRecords.length > 0
      ? [{ title: translate('CH_Recent_Ports'), rows: recentPortsRecords }]
      : []),
  ]
  const count = records.length + recentPortsRecords.length
  const none = (
    <EmptyView
      title={translate('BU_no_ports_to_manage')}
      action={translate('BU_Popular_Ports')}
      onAction={() => void store.onRestoreBtClick()}
    />
  )
  return (
    <>
      <HeaderBar
        title={translate('lang_Bunkering')}
        navigation={navigation}
        onLeftPress={() => {
          report('B2')
          navigation.goBack()
        }}
      />
      <PageContainer safeArea={false}>
        <PriceTable
          refreshControl={pullToRefresh(isSpinning, () => void refresh())}
          onScrollBeginDrag={onScroll}
          header={
            <View style={styles.blocks}>
              <CrudeStrip
                onPress={() => {
                  report('B6')
                  navigation.navigate('BunkerPriceScreen', { initialPage: 2 })
                }}
              />
              <PortPriceChart store={store.portStore} />
              <View>
                <EtaRangeRow formStore={store} />
                <VesselNameField
                  vesselName={store.vessel?.vesselName}
                  setSelectedVessel={store.setSelectedVessel}
                />
              </View>
            </View>
          }
          title={
            <View style={styles.title}>
              <Text accessibilityRole="header" style={styles.titleText}>
                {translate('BU_ports_price')}
              </Text>
              <TextButton
                buttonText={translate('BU_ports_edit')}
                color={AppColors.baseColor}
                fontSize={AppDimens.font_size_normal}
                style={styles.edit}
                onPress={() => navigation.navigate('BunkerSelectedPortsScreen')}
              />
            </View>
          }
          corner={translate('TL_USD_MT')}
          grades={allGrade}
          sections={portsIsNull === false ? sections : []}
          footer={
            portsIsNull
              ? none
              : portsIsNull === false && (
                  <LoadState store={prices}>
                    {() => (
                      // Rows that scroll sideways leave no place between them.
                      <FeedbackEntry index={count} total={count} screenNum={count + 1} bizType="bunkering" />
                    )}
                  </LoadState>
                )
          }
          onPress={(row, grade) => enquire('B4', store.startAt(row, grade))}
        />
        <BottomButtonBar
          title={translate('mobile_bunkering_Bunker_Enquiry')}
          onPress={() => enquire('B1', store.start)}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  blocks: { gap: AppDimens.space_min, paddingBottom: AppDimens.space_min },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  titleText: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_700 },
  edit: { minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.margin },
})
