import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { AppColors } from '@/components/look/AppColors'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { marineOrderTypes } from '@/core/settings/codes'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { portShown } from '../../service/servicePort'
import { firstOrderNote } from '../first/notes'
import { isReadOnly } from '../kinds'
import type { MSOrderRecord } from '../records'
import { routeOfOrder } from '../routeOfOrder'
import { MarineServiceStatus } from '../statuses'
import { statusTag } from '../statusTag'
import { chatAbout } from './chatAbout'

/** An order of the first generation: it says in words how it goes on. */
export const FirstOrderCard = observer(function FirstOrderCard({ order }: { order: MSOrderRecord }) {
  const { rfqId, rfqNo, status, totalAmount, currency } = order
  // Without one, the page would ask for a current order first.
  const type = Number(order.type) || marineOrderTypes.first
  const page = routeOfOrder(order)
  const open = page && (() => NavigationService.navigate(page, { rfqId, type }))
  const note = firstOrderNote(order)
  return (
    <RecordCard
      title={labelled(translate('lang_enquire_ID'), rfqNo)}
      end={<StatusTag {...statusTag(status)} />}
      onPress={open}
      actions={[
        !isReadOnly(type) && { title: translate('lang_chat'), onPress: () => chatAbout(order) },
        status === MarineServiceStatus.Quoted &&
          open && { title: translate('lang_View_Quotation'), onPress: open },
        order.allowableReview && {
          title: translate('SS_order_btn_write_review'),
          onPress: () => NavigationService.navigate('MSOrderReviewScreen', { rfqId, type }),
        },
      ]}
    >
      <InfoRows
        rows={[
          { leftText: translate('lang_Services'), rightText: order.serviceName },
          { leftText: translate('MS_port_of_call2'), rightText: portShown(order.portName) },
          { leftText: translate('MS_QuotationHeader_Vessel_Name'), rightText: order.vesselName },
          { leftText: translate('MS_eta'), rightText: format(order.eta, DISPLAY_TIME_V1) },
          status !== MarineServiceStatus.New && {
            leftText: translate('lang_Total_Amount'),
            rightText: totalAmount ? money(totalAmount, currency) : undefined,
            rightTextStyle: styles.amount,
          },
        ]}
      />
      {note && <Text style={textSmallGrey}>{translate(note)}</Text>}
    </RecordCard>
  )
})

const styles = StyleSheet.create({ amount: { color: AppColors.red } })
