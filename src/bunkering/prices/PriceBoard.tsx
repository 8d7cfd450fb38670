import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native'
import { BannerStore } from '@/components/banners/BannerStore'
import { BannerView } from '@/components/banners/BannerView'
import { ImageButton } from '@/components/buttons/ImageButton'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { type PickedVessel, VesselNameField } from '@/components/named/VesselNameField'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { pullToRefresh, useSpinner } from '@/components/page/spinner'
import { LatestGradeStrip } from '@/components/prices/LatestGradeStrip'
import { PortPriceChart } from '@/components/prices/PortPriceChart'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { FeedbackEntry } from '@/rfq'
import { EtaRangeRow } from '../enquiry/EtaRangeRow'
import { unsent } from '../enquiry/unsent'
import type { EnquiryParams } from '../routes'
import { CrudeStrip } from './CrudeStrip'
import { GradeSheet } from './GradeSheet'
import { bunkeringPricesStore } from './PortPricesStore'
import { PriceBoardStore } from './PriceBoardStore'
import { PriceTable } from './PriceTable'
import { reportOnBoard, useBoardReports } from './useBoardReports'

/** Above the table: which grades it shows, and which ports. */
const TableTitle = observer(function TableTitle({ editPorts }: { editPorts(): void }) {
  return (
    <View style={styles.title}>
      <Text accessibilityRole="header" style={styles.titleText}>
        {translate('BU_ports_price')}
      </Text>
      <ImageButton
        icon={images.icon.icon_filter_blue()}
        accessibilityLabel={translate('BU_Select_Bunker_Grade')}
        imageStyle={styles.filter}
        onPress={bunkeringPricesStore.openModal}
      />
      <TextButton
        buttonText={translate('BU_ports_edit')}
        color={AppColors.baseColor}
        fontSize={AppDimens.font_size_normal}
        style={styles.edit}
        onPress={editPorts}
      />
    </View>
  )
})

/** Today's bunker prices of the ports that matter to the user. Each of them begins an enquiry. */
export default observer(function PriceBoard({ navigation }: { navigation: ScreenNavigation }) {
  const [store] = useState(() => new PriceBoardStore())
  const [banners] = useState(() => new BannerStore(Role.Bunkering, 'BUNKER_PRICE_HOME'))
  const noteScroll = useBoardReports()
  const [isPulled, setPulled] = useState(false)
  const isSpinning = useSpinner(isPulled)
  // Each user has ports of their own.
  useRefresh(store.open, onOpen, onSignIn)
  useRefresh(store.renew, onReturn(navigation))
  useRefresh(banners.getBannersCarousel, onOpen, onEvent(LANGUAGE_CHANGE))
  const { portsIsNull, portStore } = store
  const { store: enquiry, form } = unsent
  // The orders beside the board are on the same screen: what is sent there is no part of the enquiry.
  const setVessel = (vessel: PickedVessel) => {
    enquiry.setSelectedVessel(vessel)
    form.noteEntered()
  }
  const port = portStore.selectedPort?.portId
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for the port
  useEffect(() => void store.getPortGradesLatestPrices(), [store, port])

  // From there on, the prices of the chart's port stand at the foot.
  const endOfChart = useRef(Number.POSITIVE_INFINITY)
  const [isPastChart, setPastChart] = useState(false)
  const measureChart = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    endOfChart.current = layout.y + layout.height
  }

  const refresh = async () => {
    setPulled(true)
    await store.refresh()
    setPulled(false)
  }
  const enquire = (step: Parameters<typeof reportOnBoard>[0], start: EnquiryParams) => {
    reportOnBoard(step)
    navigation.navigate('SendingBunkeringEnquiryScreen', start)
  }
  const { gradeSelection, prices } = bunkeringPricesStore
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
      <PageContainer safeArea={false}>
        <PriceTable
          refreshControl={pullToRefresh(isSpinning, () => void refresh())}
          onScrollBeginDrag={noteScroll}
          onScroll={(offset) => setPastChart(offset >= endOfChart.current)}
          header={
            <View style={styles.blocks}>
              <BannerView
                hideTitle
                source={banners.bannersCarousel}
                style={styles.banners}
                onPress={openBanner}
              />
              <CrudeStrip
                onPress={() => {
                  reportOnBoard('B6')
                  navigation.navigate('BunkerPriceScreen', { initialPage: 2 })
                }}
              />
              <View onLayout={measureChart}>
                <PortPriceChart store={portStore} />
              </View>
              <View>
                <EtaRangeRow formStore={enquiry} />
                <VesselNameField vesselName={enquiry.vessel?.vesselName} setSelectedVessel={setVessel} />
              </View>
            </View>
          }
          title={<TableTitle editPorts={() => navigation.navigate('BunkerSelectedPortsScreen')} />}
          corner={translate('TL_USD_MT')}
          grades={gradeSelection.selectedGradeArray}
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
        <View style={isPastChart && styles.foot}>
          {isPastChart && <LatestGradeStrip data={store.portGradesLatestPrices} />}
          <BottomButtonBar
            title={translate('mobile_bunkering_Bunker_Enquiry')}
            onPress={() => enquire(isPastChart ? 'B3' : 'B1', store.start)}
          />
        </View>
      </PageContainer>
      <GradeSheet />
    </>
  )
})

const styles = StyleSheet.create({
  blocks: { gap: AppDimens.space_min, paddingBottom: AppDimens.space_min },
  banners: { marginTop: AppDimens.space_small, marginHorizontal: AppDimens.space_small },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  titleText: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_700 },
  filter: { width: 20, height: 20 },
  foot: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  edit: { minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.margin },
})
