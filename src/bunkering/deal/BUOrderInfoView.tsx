import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { Timeline } from '@/kit/record/Timeline'
import type { OrderInfo } from '../records'

const STEPS = [
  { time: 'createdDttm', text: 'BU_Send_Enquiry' },
  { time: 'quotedDttm', text: 'BU_offer_sent' },
  { time: 'acceptedDttm', text: 'BU_Confirmed_Orders' },
  { time: 'paidDttm', text: 'lang_Paid' },
  { time: 'deliveredDttm', text: 'BU_Delivered_Orders' },
  { time: 'closedDttm', text: 'BU_Closed' },
] as const

/** When a deal came how far. */
export const BUOrderInfoView = observer(function BUOrderInfoView({ data }: { data?: OrderInfo }) {
  const entries = STEPS.flatMap(({ time, text }) => (data?.[time] ? [{ text, time: data[time] }] : []))
  if (!entries.length) return null
  return (
    <Section title={translate('Timeline')} padded>
      <Timeline entries={entries} icon={() => images.icon.round_check_yes}>
        {({ text, time }) => (
          <View style={styles.entry}>
            <Text style={textNormalBlack}>{translate(text)}</Text>
            <Text style={textSmallGrey}>{format(time, DISPLAY_TIME_V1)}</Text>
          </View>
        )}
      </Timeline>
    </Section>
  )
})

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', justifyContent: 'space-between', gap: AppDimens.space_min },
})
