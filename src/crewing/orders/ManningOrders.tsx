/*
 * Lists the crews asked for under status tabs, each on a card that leads to its details. The lists
 * come from manningOrders, which fetches the pages and their counts; the code here draws them and
 * decides when to renew them. That happens on return to the screen and when REFRESH_ORDERS is
 * published.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onEvent, onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { REFRESH_ORDERS } from '@/rfq'
import { CrewTexts } from '../manning/CrewTexts'
import { amountText } from '../manning/crew/amounts'
import { STATUS_WORDS, stateOf, statusWord } from '../manning/order/statusWords'
import type { ListedEnquiry } from '../manning/records'
import { manningOrders } from './manningOrders'

/**
 * The first title belongs to ALL. The others carry no status code and follow the key order of
 * STATUS_WORDS, which therefore has to match the order of STATUSES in manningOrders.
 */
const TABS = ['Crew_Manning_Order_List_Status_All', ...Object.values(STATUS_WORDS)]

/** The whole crews that the user has asked for. */
export const ManningOrders = observer(function ManningOrders({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  // The factory is passed and not called, so React runs it on the first render only. The same
  // lists, with their rows, then last as long as the component.
  const [lists] = useState(manningOrders)
  // Nothing waits for these texts, so cards can be drawn before they have arrived.
  useRefresh(() => void CrewTexts.load(), onOpen)
  useRefresh(lists.renew, onReturn(navigation), onEvent(REFRESH_ORDERS))
  return (
    <StatusListsView
      lists={lists}
      titles={TABS}
      counts={lists.counts ?? []}
      list={() => ({
        // The details are opened by the id of the enquiry, not by the enquiryNo that the card
        // shows as its title.
        renderItem: (enquiry) => (
          <ManningCard
            enquiry={enquiry}
            onPress={() => navigation.navigate('CrewManningOrderDetail', { orderId: enquiry.id })}
          />
        ),
      })}
    />
  )
})

/**
 * An observer of its own, because the cards are not drawn within the render of ManningOrders. What
 * is observable and read here redraws this card alone.
 */
const ManningCard = observer(function ManningCard({
  enquiry,
  onPress,
}: {
  enquiry: ListedEnquiry
  onPress(): void
}) {
  const { status } = enquiry
  return (
    <RecordCard
      title={enquiry.enquiryNo}
      end={<StatusTag text={statusWord(status)} state={stateOf(status)} />}
      onPress={onPress}
    >
      <InfoRows
        rows={[
          {
            leftText: translate('Crew_Manning_Order_List_Vessel_Type'),
            rightText: CrewTexts.vesselType(enquiry.vesselType),
          },
          {
            leftText: translate('Crew_Manning_Order_List_Number_of_Crew'),
            rightText: enquiry.totalCrew,
          },
          {
            leftText: translate('Crew_Manning_Order_List_Total_Monthly_Salary'),
            rightText: amountText(enquiry.totalMonthlySalary),
          },
          {
            leftText: translate('Crew_Manning_Order_List_Created_At'),
            rightText: format(enquiry.createdDate, DISPLAY_TIME_V1),
          },
          {
            leftText: translate('Crew_Manning_Order_List_expire_At'),
            rightText: format(enquiry.expireDate, DISPLAY_TIME_V1),
          },
        ]}
      />
    </RecordCard>
  )
})
