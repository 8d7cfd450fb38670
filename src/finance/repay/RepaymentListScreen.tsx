/*
 * Lists the unpaid bills, lets the user tick some, and starts a repayment for them. List and ticks
 * belong to an `UnpaidBills` made for this page, while the repayment is handed to the shared
 * store, where the following pages find it. News comes back in two ways: a success calls the
 * refresh passed to `start`, and a refusal leaves `isOutdated` set, which is looked at on return.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { HeaderBar } from '@/components/header/HeaderBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { StatusTag } from '@/kit/record/StatusTag'
import type { UnpaidBill } from '../LedraApi'
import { DatedList } from '../transactions/DatedList'
import { AmountBottomBar } from './AmountBottomBar'
import type { BillChoice } from './BillChoice'
import { LedraRepaymentStore } from './LedraRepaymentStore'
import { CreditBillStatus, getCreditBillStatusArray, UnpaidBills } from './UnpaidBills'

interface BillCardProps {
  bill: UnpaidBill
  choice: BillChoice<UnpaidBill>
}

/**
 * Reads the choice itself, so a tick shows even if the list does not draw its rows again.
 */
const BillCard = observer(function BillCard({ bill, choice }: BillCardProps) {
  // `paymentId` stands in when the name is undefined; an empty name would stay empty.
  const { paymentId, name = paymentId, status, totalAmount, dueDate } = bill
  // Taken from the status that came with the bill, not worked out from `dueDate`.
  const isOverdue = status === CreditBillStatus.Overdue
  // A bill without a due date simply lacks that text. The condition yields null, because a bare 0
  // from `&&` would be drawn outside a `Text`, which React Native does not allow.
  return (
    <CheckBox
      checked={choice.has(bill)}
      accessibilityLabel={name}
      style={styles.card}
      onPress={() => choice.toggle(bill)}
    >
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.name}>{name}</Text>
          {isOverdue && <StatusTag isUrgent text={translate('paymentFinance_Overdue')} />}
        </View>
        <View style={styles.line}>
          <Text style={styles.amount}>{money(totalAmount)}</Text>
          {dueDate ? (
            <Text style={textSmallGrey}>
              {labelled(translate('finance_repayment_field7'), format(dueDate))}
            </Text>
          ) : null}
        </View>
      </View>
    </CheckBox>
  )
})

/** The bills of the credit line that are still to be repaid. */
export default observer(function RepaymentListScreen({ navigation }: ScreenProps) {
  // The initializer runs once per mounted page, so pages and ticks survive redrawing.
  const [unpaid] = useState(() => new UnpaidBills())
  const { pages, choice } = unpaid
  useRefresh(pages.refresh, onOpen)
  // Without `isOutdated`, coming back keeps the list as it was. After a success the store already
  // holds a fresh repayment that is not outdated; the callback given to `start` has refreshed the
  // list by then.
  useRefresh(() => LedraRepaymentStore.repayment.isOutdated && pages.refresh(), onReturn(navigation))
  const repay = () => {
    // Must come before navigating, since the next page reads the repayment from the store. If the
    // bills, their order, their amounts and the account number are the same as before, the store
    // keeps the earlier repayment with its entries and takes over just the new callback. If one
    // total has changed from 100 to 110, it starts an empty one.
    LedraRepaymentStore.start(choice.bills, unpaid.accountNumber, () => void pages.refresh())
    navigation.navigate('RepaymentConfirmationPreparationScreen')
  }
  // The bar is there as soon as the list has a bill, but its button needs at least one ticked.
  return (
    <>
      <HeaderBar title={translate('CD_unpaid_bills')} navigation={navigation} />
      <PageContainer>
        <DatedList
          store={unpaid}
          statuses={getCreditBillStatusArray()}
          renderItem={(bill) => <BillCard bill={bill} choice={choice} />}
        />
        {pages.list.length > 0 && (
          <AmountBottomBar
            extra={
              <CheckBox label={translate('lang_All')} checked={choice.isAll} onPress={choice.toggleAll} />
            }
            label={translate('CD_repayment_amount')}
            amount={choice.total}
            title={translate('lang_Next')}
            disabled={choice.bills.length === 0}
            style={styles.bar}
            onPress={repay}
          />
        )}
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  bar: { gap: 0, paddingTop: AppDimens.space_4 },
  card: {
    gap: AppDimens.space_small,
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, gap: AppDimens.space_4 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: AppDimens.space_min,
  },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  amount: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
})
