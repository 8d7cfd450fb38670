import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { DetailHeader } from '@/core/api/rfq'
import { Role, RoleType } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { PartyCard } from '@/kit/record/PartyCard'

export interface DetailsHeaderCardProps {
  /** The page that it heads. */
  platform: 'RFQ' | 'Quotation'
  role?: string
  roleType?: string | null
  info?: Partial<DetailHeader>
}

function closing(platform: DetailsHeaderCardProps['platform'], closeTime?: string, isCharter?: boolean) {
  if (!closeTime) return ''
  const time = [format(closeTime, 'MMM DD'), translate('at'), format(closeTime, 'hh:mm a')]
  const lead =
    platform === 'Quotation'
      ? [translate('Quotation_close_date')]
      : [translate(isCharter ? 'CH_cargo_details_bread' : 'RFQ'), translate('close_date')]
  const line = [...lead, ...time].filter(Boolean).join(' ')
  return isCharter && platform === 'RFQ' ? line + translate('Based_on_local_Time') : line
}

/** Who is on the other side; for buyers at their own request, its number. And until when it is open. */
export const DetailsHeaderCard = observer(function DetailsHeaderCard({
  platform,
  role,
  roleType,
  info = {},
}: DetailsHeaderCardProps) {
  const { companyName, companyImage, rfqNo = '', closeTime, reviewRating } = info
  const reader = platform === 'RFQ' ? RoleType.Seller : RoleType.Buyer
  if (roleType === reader) {
    const isCharter = role === Role.Chartering
    const label = isCharter
      ? 'ME_mybusiness_RFQPage_CargoID_label'
      : 'ME_mybusiness_QuotationListScreen_RFQID_title'
    const time = closing(platform, closeTime, isCharter)
    const under = (
      <>
        <Stars value={reviewRating} size={14} />
        <Text style={textSmallGrey}>{`${translate(label)} ${rfqNo}`}</Text>
        {time ? <Text style={textSmallGrey}>{time}</Text> : null}
      </>
    )
    return <PartyCard logo={companyImage} name={companyName} under={under} />
  }
  if (platform === 'Quotation') return null
  return (
    <Section padded>
      <View style={styles.request}>
        <Text selectable style={styles.number}>{`${translate('lang_rfqID')} ${rfqNo}`}</Text>
        <Text style={textSmallGrey}>{closing(platform, closeTime)}</Text>
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  request: { alignItems: 'center', gap: AppDimens.space_4 },
  number: { ...textMiddleBlack, fontWeight: AppDimens.weight_600 },
})
