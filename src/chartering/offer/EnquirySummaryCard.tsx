import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { ChatButton } from '@/kit/record/ChatButton'
import { FoldLink } from '@/kit/record/FoldLink'
import { InfoRows } from '@/kit/record/InfoRows'
import { CharterTypeTag } from '../common/CharterTypeTag'
import { chatAboutCargo, hasPartner } from '../common/dealChat'
import { contactRows, enquiryRows, isTimeCharter, laycanOf } from '../common/dealRows'
import { RouteLine } from '../common/RouteLine'
import { wantedShip } from '../common/shipTypes'
import { getLoadDischargeRate, getUndisClosedStr, getVolume, isHidden } from '../common/terms'
import type { CargoEnquiry, CharterOffer } from '../records'

interface EnquirySummaryCardProps {
  enquiry: CargoEnquiry | CharterOffer
  /** Read by its charterer, who knows whatever owners may not. */
  isOwn?: boolean
  /** It stands with its offer, on a page that has a button for the chat. */
  isDeal?: boolean
}

/** Above a deal: what it is about, and who asks for it. The rest unfolds. */
export const EnquirySummaryCard = observer(function EnquirySummaryCard({
  enquiry: record,
  isOwn = false,
  isDeal = false,
}: EnquirySummaryCardProps) {
  const enquiry = isOwn ? { ...record, anonymous: 0 } : record
  const [isOpen, setOpen] = useState(false)
  const [isRead, setRead] = useState(false)
  const isTC = isTimeCharter(enquiry)
  const hides = isHidden(enquiry)
  // An offer has its own in the same fields.
  const hasRates = !isDeal && Boolean(record.loadRate || record.dischargeRate)
  const what = isTC ? wantedShip(enquiry) : getUndisClosedStr(hides, enquiry.cargoName)
  return (
    <Section padded>
      <View style={styles.head}>
        {enquiry.chartererLogoUrl && !hides ? (
          <RemoteImage needResize source={enquiry.chartererLogoUrl} style={styles.logo} />
        ) : null}
        <View style={styles.texts}>
          <View style={styles.number}>
            <CharterTypeTag isTC={isTC} />
            <Text style={textSmallGrey}>{enquiry.enquiryNo}</Text>
          </View>
          {what ? <Text style={cardTitle}>{what}</Text> : null}
          <Text style={textSmallGrey}>{getUndisClosedStr(hides, enquiry.companyName)}</Text>
        </View>
        {!isOwn && !isDeal && hasPartner(enquiry, enquiry.enquiryUserId) && (
          <ChatButton
            unread={isRead ? 0 : enquiry.chatUnread}
            onPress={() => {
              setRead(true)
              return chatAboutCargo(enquiry)
            }}
          />
        )}
      </View>
      <View style={styles.facts}>
        <RouteLine
          from={isTC ? enquiry.deliveryPort : enquiry.loadingPort}
          to={isTC ? undefined : (enquiry.dischargingPort ?? {})}
        />
        {!isOpen && (
          <View style={styles.short}>
            <Text style={textNormalBlack}>{laycanOf(enquiry)}</Text>
            <Text style={textNormalBlack}>{getVolume(enquiry)}</Text>
          </View>
        )}
      </View>
      {isOpen && (
        <View style={styles.facts}>
          <InfoRows
            rows={[
              ...enquiryRows(enquiry),
              hasRates && {
                leftText: translate('CH_load_discharge_rate'),
                rightText: getLoadDischargeRate(enquiry),
              },
              ...contactRows(enquiry),
              enquiry.remark && { leftText: translate('lang_remarks'), rightText: enquiry.remark },
            ]}
          />
        </View>
      )}
      <View style={styles.fold}>
        <FoldLink folds isOpen={isOpen} toggle={() => setOpen(!isOpen)} />
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: AppDimens.space_small },
  logo: { width: 44, height: 44, borderRadius: AppDimens.radius },
  texts: { flex: 1, gap: AppDimens.space_4 },
  number: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  facts: { gap: AppDimens.space_4, marginTop: AppDimens.space_min },
  // Each of the two stays whole.
  short: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: AppDimens.space },
  // Its link has room around it.
  fold: { marginBottom: -AppDimens.space_small },
})
