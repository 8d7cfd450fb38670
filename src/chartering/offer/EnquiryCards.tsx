import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { DashedLine } from '@/components/display/Divider'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalGrey, textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { CharterTypeTag } from '../common/CharterTypeTag'
import { RouteLine } from '../common/RouteLine'
import { getShipType } from '../common/shipTypes'
import { getUndisClosedStr, isAnonymous } from '../common/terms'
import { CardTitle } from '../market/CardTitle'
import type { CharterOffer } from '../records'

// One enquiry from three sides: its vessel, its way, and who asks.

type Enquiry = Partial<CharterOffer>

interface EnquiryCardProps {
  item: Enquiry
}

const isHire = ({ charteringType }: Enquiry) => charteringType === 'TC'

const dayOf = (time?: number) => (time ? format(time) : EMPTY_PLACEHOLDER)

const Card = ({ item, children }: EnquiryCardProps & { children: ReactNode }) => (
  <Section padded>
    <View style={styles.head}>
      <Text style={styles.number}>{labelled(translate('CH_Enquiry_id'), item.enquiryNo)}</Text>
      <CharterTypeTag isTC={isHire(item)} />
    </View>
    <View style={styles.content}>{children}</View>
  </Section>
)

const cargoOf = (name?: string) =>
  labelled(translate('CH_addcargo_details_cargoname'), name || EMPTY_PLACEHOLDER)

const Way = ({ item }: EnquiryCardProps) =>
  isHire(item) ? (
    <RouteLine from={item.deliveryPort} />
  ) : (
    <RouteLine from={item.loadingPort} to={item.dischargingPort ?? {}} />
  )

export const EnquiryVesselCard = observer(function EnquiryVesselCard({ item }: EnquiryCardProps) {
  return (
    <Card item={item}>
      {isHire(item) ? (
        <Text style={textSmallBlack}>{labelled(translate('CH_ship_type'), getShipType(item.shipType))}</Text>
      ) : (
        <CardTitle text={item.vesselName || EMPTY_PLACEHOLDER} flag={item.vesselCountryCode2d} />
      )}
      <Text style={textSmallGrey}>{labelled(translate('CH_expireOn'), dayOf(item.expiredTime))}</Text>
      <DashedLine />
      <Text style={textNormalGrey}>{item.shipownerName}</Text>
    </Card>
  )
})

export const EnquiryRouteCard = observer(function EnquiryRouteCard({ item }: EnquiryCardProps) {
  return (
    <Card item={item}>
      <Text style={cardTitle}>
        {isHire(item)
          ? labelled(translate('CH_ship_type'), getShipType(item.shipType))
          : cargoOf(item.cargoName)}
      </Text>
      <Way item={item} />
    </Card>
  )
})

/** A charterer without a name keeps back the cargo and the logo, too. */
export const EnquiryChartererCard = observer(function EnquiryChartererCard({ item }: EnquiryCardProps) {
  const hides = isAnonymous(item)
  const charterer = getUndisClosedStr(hides, item.chartererName)
  return (
    <Card item={item}>
      <View style={styles.charterer}>
        {item.chartererLogoUrl && !hides ? (
          <RemoteImage needResize source={item.chartererLogoUrl} style={styles.logo} />
        ) : null}
        <View style={styles.texts}>
          {!isHire(item) && (
            <Text style={cardTitle}>{cargoOf(getUndisClosedStr(hides, item.cargoName))}</Text>
          )}
          <Way item={item} />
          <Text style={textSmallBlack}>{labelled(translate('CH_Charterer'), charterer)}</Text>
          <Text style={textSmallGrey}>{labelled(translate('CH_Enquiry_date'), dayOf(item.enquiryDate))}</Text>
        </View>
      </View>
    </Card>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  number: { ...textSmallGrey, flex: 1 },
  content: { gap: AppDimens.space_4, marginTop: AppDimens.space_min },
  charterer: { flexDirection: 'row', gap: AppDimens.space_small },
  logo: { width: 44, height: 44, borderRadius: AppDimens.radius },
  texts: { flex: 1, gap: AppDimens.space_4 },
})
