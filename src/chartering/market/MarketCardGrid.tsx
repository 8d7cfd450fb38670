import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { InfoRows } from '@/kit/record/InfoRows'
import { CharterTypeTag } from '../common/CharterTypeTag'
import { isTimeCharter, laycanOf } from '../common/dealRows'
import { RouteLine } from '../common/RouteLine'
import { getVolume } from '../common/terms'
import type { CargoEnquiry, OpenVessel } from '../records'
import { CardTitle } from './CardTitle'
import { isCargo } from './marketLists'
import { cargoTitle, vesselRows, vesselTitle } from './marketTexts'

type Listing = CargoEnquiry | OpenVessel

const CargoContent = ({ cargo }: { cargo: CargoEnquiry }) => (
  <>
    <View style={styles.tag}>
      <CharterTypeTag isTC={isTimeCharter(cargo)} />
    </View>
    <CardTitle text={cargoTitle(cargo)} />
    {!isTimeCharter(cargo) && <RouteLine from={cargo.loadingPort} to={cargo.dischargingPort} />}
    <InfoRows
      layout="above"
      rows={[
        { leftText: translate('lang_Laycan'), rightText: laycanOf(cargo) },
        { leftText: translate('CH_volume'), rightText: getVolume(cargo) },
      ]}
    />
  </>
)

const VesselContent = ({ vessel }: { vessel: OpenVessel }) => (
  <>
    <Text style={textSmallGrey}>{translate('CH_Vessel')}</Text>
    <CardTitle text={vesselTitle(vessel)} flag={vessel.vesselFlagCode2d} />
    <InfoRows
      layout="above"
      rows={vesselRows(vessel).map(({ title, content }) => ({
        leftText: title,
        rightText: String(content ?? ''),
      }))}
    />
  </>
)

const Card = observer(function Card({ item }: { item: Listing }) {
  const open = () =>
    isCargo(item)
      ? NavigationService.navigate('FindCargoDetail', { enquiryId: item.enquiryId })
      : NavigationService.navigate('FindVesselDetail', { id: item.id })
  return (
    <Touchable style={styles.card} onPress={open}>
      {isCargo(item) ? <CargoContent cargo={item} /> : <VesselContent vessel={item} />}
    </Touchable>
  )
})

/** What is on the market, two in a line. A press opens its page. */
export const MarketCardGrid = ({ itemInfos }: { itemInfos: readonly Listing[] }) => (
  <View style={styles.grid}>
    <GridLayout
      flat={false}
      square={false}
      numColumns={2}
      data={itemInfos}
      renderItem={({ item }) => <Card item={item} />}
    />
  </View>
)

const styles = StyleSheet.create({
  grid: { padding: AppDimens.space_small },
  tag: { flexDirection: 'row' },
  card: {
    flex: 1,
    gap: AppDimens.space_4,
    padding: AppDimens.space_small,
    borderWidth: AppDimens.line,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
})
