/*
 * Draws the top section of a request, with its number as title, its status at the end and the
 * dates that are known. While a quotation is on the table and has an expiry, a red line below says
 * when it was offered and how long it still holds. Everything is derived from the enquiry on
 * render; nothing is kept here.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_DATE_V4, DISPLAY_TIME_V1, format, getExpiredTime } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusChip } from '../common/StatusChip'
import type { SupplyEnquiry } from './records'

/** Which request it is, how far it has come, and until when the offer holds. */
export const EnquiryHead = observer(function EnquiryHead({ enquiry }: { enquiry: SupplyEnquiry }) {
  const { rfqNo, status, lastUpdated, quotationCreateTime, expiredTime } = enquiry
  // Not a plain boolean: with the right status it is `expiredTime` itself, so it can be 0 or
  // undefined. That is why the markup below uses a ternary with `null`; with `&&` a 0 would be
  // rendered outside a `Text`, which React Native rejects.
  const holds = status === 'Received_Quotation' && expiredTime
  // The sentence is translated first and filled in afterwards, so a translation may put `{0}` and
  // `{1}` in either order, but each just once, as `replace` with a string changes the first match
  // only. When `getExpiredTime` returns an empty result, the text for less than an hour takes its
  // place.
  return (
    <Section title={rfqNo} end={<StatusChip status={status} />} padded>
      <InfoRows
        hiddenColon
        rows={[
          lastUpdated && {
            leftText: translate('lang_text_last_updated'),
            rightText: format(lastUpdated, DISPLAY_TIME_V1),
          },
          quotationCreateTime && {
            leftText: translate('SS_Offer_Date'),
            rightText: format(quotationCreateTime, DISPLAY_DATE_V4),
          },
        ]}
      />
      {holds ? (
        <Text style={styles.end}>
          {translate('SS_quotation_and_will_expire')
            .replace('{0}', format(quotationCreateTime, DISPLAY_DATE_V4))
            .replace('{1}', getExpiredTime(expiredTime) || translate('SS_less_one_hour'))}
        </Text>
      ) : null}
    </Section>
  )
})

/**
 * The colour comes after the spread so that red wins over the grey of the shared text style.
 */
const styles = StyleSheet.create({
  end: { ...textSmallGrey, marginTop: AppDimens.space_4, color: AppColors.red },
})
