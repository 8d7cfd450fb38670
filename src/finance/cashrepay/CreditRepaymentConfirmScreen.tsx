import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Keyboard, StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { BottomButton } from '@/components/buttons/BottomButton'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { HeaderBar } from '@/components/header/HeaderBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { DetailRows, ItemInfoRow } from '@/kit/record/ItemInfoRow'
import { easeNextLayout } from '@/platform/layout'
import { AccountMenu } from '../accounts/AccountMenu'
import { PAYMENT_TYPE, paymentConfig } from '../accounts/menus'
import { paymentStore } from '../accounts/PaymentStore'
import { afterPayment, onPayment } from '../code/onPayment'
import type { CreditAccount, CreditBill } from '../FinanceApi'
import type { BillChoice } from '../repay/BillChoice'
import { CashRepayment } from './CashRepayment'

/** The server takes a moment to count a repayment. */
const COUNTED_MS = 500

const FIGURES: [titleKey: string, field: keyof CreditAccount][] = [
  ['CD_repayment_row1_available', 'cashAccount'],
  ['CD_repayment_row2_totaluse', 'totalUsedCredit'],
  ['CD_repayment_row3_totalove', 'overDueFee'],
]

const Figures = observer(function Figures({ credit }: { credit?: CreditAccount }) {
  return (
    <View style={styles.figures}>
      {FIGURES.map(([titleKey, field]) => (
        <ItemInfoRow
          key={field}
          name={`${translate(titleKey)} ${translate('CD_payment_credit_overview_remain')}`}
          value={credit && formatCurrency(credit[field])}
          layoutDirection="column"
          valueStyle={styles.strong}
        />
      ))}
    </View>
  )
})

export interface RepaymentParams {
  /** A `PAYMENT_TYPE`: whose menu the page has. */
  type?: number
  title?: string
}

interface BillRowProps {
  bill: CreditBill
  choice: BillChoice<CreditBill>
}

const BillRow = observer(function BillRow({ bill, choice }: BillRowProps) {
  const [isOpen, setOpen] = useState(false)
  const { name, info = [], moreInfo = [] } = bill
  const turn = () => {
    easeNextLayout()
    setOpen(!isOpen)
  }
  return (
    <View style={styles.bill}>
      <View style={styles.head}>
        <Touchable aria-expanded={isOpen} style={styles.name} onPress={turn}>
          <RotatingImage source={images.icon.arrow_down} style={styles.arrow} rotate={isOpen} />
          <Text numberOfLines={2} style={[textNormalBlack, styles.strong, styles.text]}>
            {name}
          </Text>
        </Touchable>
        <CheckBox checked={choice.has(bill)} accessibilityLabel={name} onPress={() => choice.toggle(bill)} />
      </View>
      <DetailRows rows={isOpen ? [...info, ...moreInfo] : info} />
    </View>
  )
})

/** Repays bills of the credit line from the cash account. */
export default observer(function CreditRepaymentConfirmScreen({
  navigation,
  route,
}: ScreenProps<RepaymentParams | undefined>) {
  const [store] = useState(() => new CashRepayment())
  const { pages, choice } = store
  const { credit } = paymentStore
  useRefresh(pages.refresh, onOpen, onPayment)
  useRefresh(() => credit.load(), afterPayment(COUNTED_MS))
  useRefresh(store.refreshOutdated, onReturn(navigation))
  // Links bring it as a text.
  const isCash = Number(route.params?.type) === PAYMENT_TYPE.cashAccount
  const confirm = () => {
    Keyboard.dismiss()
    return store.confirm(navigation)
  }
  return (
    <>
      <HeaderBar
        title={translate('CD_mybusiness_credit_repayment')}
        navigation={navigation}
        renderRight={() => (
          <AccountMenu
            data={isCash ? paymentConfig.cash : paymentConfig.credit}
            currentScreen="CreditRepaymentConfirmScreen"
          />
        )}
      />
      <PageContainer>
        <PagesList
          pages={pages}
          ListHeaderComponent={<Figures credit={credit.data} />}
          renderItem={(bill) => <BillRow bill={bill} choice={choice} />}
        />
        <View style={styles.foot}>
          <Text style={[textNormalBlack, styles.total]}>
            {phrase(translate('CD_repayment_total_repaymen'), '')}
            <Text style={styles.sum}>{formatCurrency(choice.total)}</Text>
          </Text>
          <BottomButton title={translate('Confirm')} onPress={confirm} />
        </View>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  figures: {
    gap: AppDimens.space_min,
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  strong: { fontWeight: AppDimens.weight_700 },
  bill: {
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    paddingTop: AppDimens.space_4,
    paddingBottom: AppDimens.space_small,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
  },
  arrow: { width: 20, height: 20 },
  text: { flex: 1 },
  foot: {
    gap: AppDimens.space_small,
    paddingTop: AppDimens.space_small,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  total: { textAlign: 'center' },
  sum: { fontWeight: AppDimens.weight_700, color: AppColors.red },
})
