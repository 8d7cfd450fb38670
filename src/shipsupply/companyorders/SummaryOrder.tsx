import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { MyParseFloat } from '@/common/numbers'
import { valuesOf } from '@/common/said'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Loaded } from '@/components/page/Loaded'
import { getOrderDetail, type SummarizedOrder } from '@/core/api/orders'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { StatusTag } from '@/kit/record/StatusTag'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendStep } from '@/kit/sending/sent'
import { partnerChat, showMoved, statusWord } from '@/rfq'
import { CompanyOrderApi } from '../api/CompanyOrderApi'
import { OrderedLines, TotalFee } from './OrderParts'
import type { CompanyOrder } from './records'

interface Props {
  navigation: ScreenNavigation
  id: string
  isBuyer: boolean
  /** The status under which the summary lists it: the order itself does not say. */
  tabLabel?: string
}

/** Only what can be drawn of it counts, and not the status. */
const asPriced = (id: string, { list = [], ...order }: SummarizedOrder): CompanyOrder => ({
  id,
  ownId: id,
  status: 'CMD',
  companyId: order.companyId ?? '',
  companyName: order.companyName ?? '',
  transactionItems: list,
  productTotal: MyParseFloat(order.productAmount ?? 0),
  freight: 0,
  additionals: order.additionals,
  amount: MyParseFloat(order.totalAmount ?? 0),
})

/** An order that only the order summary knows. Its buyer confirms it there while it is pending. */
export const SummaryOrder = observer(function SummaryOrder({
  navigation,
  id,
  isBuyer,
  tabLabel: status = '',
}: Props) {
  const [order] = useState(() => new Loaded(getOrderDetail))
  useRefresh(() => order.load(id, isBuyer), onOpen, onReturn(navigation))
  const confirm = async () => {
    const page = formInFront()
    const answers = asRead(order, ({ totalAmount, list }) => [
      totalAmount,
      valuesOf(list, ['id', 'qty', 'price']),
    ])
    if (!(await sendStep(() => CompanyOrderApi.doConfirmOrder(id), { answers }))) return
    showMoved('CMD')
    page.replace('OrderConfirmed', { orderid: id })
  }
  const isToConfirm = isBuyer && status === 'PD'
  return (
    <RecordPage
      title={translate('MS_order_details')}
      navigation={navigation}
      store={order}
      foot={isToConfirm && <ActionBar actions={[{ title: translate('lang_Confirm'), onPress: confirm }]} />}
    >
      {(record) => (
        <>
          <PartyCard
            name={record.companyName}
            logo={record.logoUrl}
            onChat={partnerChat({ id, company: record.companyName }, isBuyer, status)}
          />
          <Section
            title={`${translate('lang_Order_ID')} ${id}`}
            end={status ? <StatusTag text={translate(statusWord(status))} state="underWay" /> : undefined}
            padded
          >
            <InfoRows
              hiddenColon
              rows={[
                record.address && { leftText: translate('SS_Delivery_Address'), rightText: record.address },
                record.remarks && { leftText: translate('lang_remarks'), rightText: record.remarks },
              ]}
            />
          </Section>
          <OrderedLines order={asPriced(id, record)} />
          <TotalFee order={asPriced(id, record)} />
        </>
      )}
    </RecordPage>
  )
})
