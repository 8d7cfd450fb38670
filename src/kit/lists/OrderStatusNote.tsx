import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { NoteBar } from '@/components/display/NoteBar'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

/** What can be done under each tab of a list of orders; keys. */
const NOTES = {
  PA: [['PA_so_open_note'], ['PA_inProgress_note'], ['PA_delivered_note'], ['PA_completed_note']],
  SO: [['PA_so_open_note'], ['PA_so_inProgress_note'], ['PA_so_delivered_note'], ['PA_so_completed_note']],
  bunkerBuyer: [
    [],
    ['click_View_to_check_enquiry_datails', 'click_Pay_Now_to_select_payment_method'],
    ['Click_Check_Order_to_verify_this_order'],
  ],
  bunkerSeller: [
    [
      'Click_View_to_check_your_quotation',
      'You_got_New_Enquiry_click_Make_Offer_Now',
      'Click_Revise_Offer_to_change_your_quotation',
    ],
    ['You_got_New_Enquiry_click_Update_Delivery_Order_to_quote'],
    ['Click_View_Delivery_Order_For_buyer_reply'],
  ],
}

export interface OrderStatusNoteProps {
  type: keyof typeof NOTES
  /** Of the tab. */
  index: number
}

/** A hint above the orders of a tab, until the user closes it. */
export const OrderStatusNote = observer(function OrderStatusNote({ type, index }: OrderStatusNoteProps) {
  const [closed, setClosed] = useState<number[]>([])
  const keys = NOTES[type][index] ?? []
  if (keys.length === 0 || closed.includes(index)) return null
  return (
    <NoteBar
      text={keys.map(translate).join(isChinese() ? '；' : '; ')}
      onPress={() => setClosed([...closed, index])}
    />
  )
})
