import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { getVesselType } from '@/common/VesselTypes'
import { TextButton } from '@/components/buttons/TextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { Carousel } from '@/components/display/Carousel'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize, width } from '@/components/look/AppDimens'
import { ShadowStyle, textNormalBlack } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { StatusTag } from '@/kit/record/StatusTag'
import { listingOf } from '../listedRow'
import { loadMarket } from './market'
import type { OpenCargo, OpenVessel } from './NewestApi'

const TURNS_EVERY = 3000

function openMarket() {
  UsageReporter.onAppHomeMoreClick('FindCargoAndVessel')
  NavigationService.navigate('FindCargoAndVessel')
}

/** What is on the charter market, a vessel and a cargo at a time. Without any it takes no room. */
export default observer(function MarketTicker() {
  const [market] = useState(() => new Loaded(loadMarket))
  useRefresh(() => market.load(), onOpen, onReconnect, onEvent(LANGUAGE_CHANGE))
  const pages = market.data ?? []
  // Its place is kept while it loads: what stands below is not pushed down.
  if (pages.length === 0 && !market.isAwaited) return null
  return (
    <View style={styles.box}>
      <View style={styles.pages}>
        <Carousel width={PAGE} autoplayTimeout={TURNS_EVERY}>
          {pages.map(({ vessel, cargo }) => (
            <View key={`${vessel?.id} ${cargo?.id}`} style={styles.page}>
              {vessel && <Vessel vessel={vessel} />}
              {cargo && <Cargo cargo={cargo} />}
            </View>
          ))}
        </Carousel>
      </View>
      <TextButton
        buttonText={translate('lang_more')}
        color={AppColors.baseColor}
        fontSize={AppDimens.font_size_normal}
        style={styles.more}
        onPress={openMarket}
      />
    </View>
  )
})

/** Each language has the values in its own order. */
const sentence = (key: string, ...values: string[]) =>
  translate(key).replace(/\{(\d)\}/g, (_, index) => values[index] || EMPTY_PLACEHOLDER)

const Vessel = observer(function Vessel({ vessel }: { vessel: OpenVessel }) {
  const { deadweight, sector = '', shipType = '', openPort = '', openDate } = vessel
  const types: Record<string, string> = getVesselType()
  const values = [formatCurrency(deadweight, 0), types[sector] ?? shipType, openPort, format(openDate)]
  return (
    <Line
      tag={translate('CH_home_vessel')}
      text={sentence('CH_ticker_vessel', ...values)}
      page={['FindVesselDetail', { id: listingOf(vessel) }]}
    />
  )
})

const Cargo = observer(function Cargo({ cargo }: { cargo: OpenCargo }) {
  const { cargoName = '', potentialLoadingPort = '', laycan } = cargo.details ?? {}
  return (
    <Line
      isCargo
      tag={translate('CH_home_cargo')}
      text={sentence('CH_ticker_cargo', cargoName, potentialLoadingPort, format(dayOf(laycan)))}
      page={['FindCargoDetail', { enquiryId: listingOf(cargo) }]}
    />
  )
})

interface LineProps {
  tag: string
  text: string
  page: RouteLink
  isCargo?: boolean
}

const Line = ({ tag, text, page, isCargo }: LineProps) => (
  <Touchable style={styles.line} onPress={() => NavigationService.open(page)}>
    <StatusTag text={tag} state={isCargo ? 'done' : 'underWay'} />
    <Text style={styles.text} numberOfLines={2}>
      {text}
    </Text>
  </Touchable>
)

const PAGE = width - MySize(20)
const LINE = 46

const styles = StyleSheet.create({
  box: {
    width: PAGE,
    alignSelf: 'center',
    borderRadius: MySize(10),
    backgroundColor: AppColors.white,
    ...ShadowStyle,
  },
  pages: { minHeight: 2 * LINE + AppDimens.space_min + AppDimens.space_small },
  page: { width: PAGE, paddingTop: AppDimens.space_min, paddingBottom: AppDimens.space_small },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: LINE,
    paddingHorizontal: MySize(12),
  },
  text: { ...textNormalBlack, flex: 1 },
  more: { alignSelf: 'flex-end', justifyContent: 'center', minHeight: 36, paddingHorizontal: MySize(12) },
})
