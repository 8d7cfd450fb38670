/*
 * Draws the top section of the payment page: the record's title, the chosen method, one block for
 * each amount, and the order number where there is one. The figures come from the payment held by
 * the store, while the charge on each amount is asked of the store during drawing. As an observer
 * it is drawn again when observable values it read there change, such as the method. It writes
 * nothing back.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Divider } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import type { PaymentSelectStore } from './PaymentSelectStore'

/** What a charge is for, where a port call is paid in two parts. */
const partName = (isPDA?: boolean) => (isPDA === undefined ? '' : isPDA ? 'PDA ' : 'FDA ')

/** What is to be paid, and what the chosen method makes of it. */
export const AmountsToPay = observer(function AmountsToPay({ choice }: { choice: PaymentSelectStore }) {
  const { payment, moneySelect, paymentMethodSelect: method } = choice
  const { title, orderNo, feeAmount, grandTotalAmountUsd, isPDA } = payment
  // Only a missing list falls back to the single order amount. An empty list stays empty and shows
  // no amounts.
  const amounts = payment.moneyList ?? [{ title: translate('BU_Order_Amount'), value: feeAmount }]
  // Needs all three: credit chosen, another currency than US dollars, and a dollar total that is
  // not zero. For an order in EUR with a dollar total of 1080, it is money(1080) in brackets. It
  // is the total of the whole record, not of one row.
  const inDollars =
    method?.alias === 'CREDIT' && moneySelect !== 'USD' && grandTotalAmountUsd
      ? `( ${money(grandTotalAmountUsd)} )`
      : // Keeps the rows below in their place while the user goes through them.
        ' '
  return (
    <Section padded>
      <View style={styles.amounts}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        <Text style={styles.chip}>{method?.toolName ?? translate('SS_select_paymentMethod')}</Text>
        {amounts.map(({ title: name, value }) => {
          // Asked for each amount by itself, so two parts show two charges. A charge above zero
          // takes the line below the amount, and the dollar total is then not shown there. With
          // isPDA true and a charge of 5, the line starts with "+ PDA", followed by the name of
          // the charge and money(5).
          const charge = choice.chargeOn(value)
          // The name serves as the key, so the titles within one list have to differ.
          return (
            <View key={name} style={styles.amount}>
              <View style={styles.name}>
                <View style={styles.rule} />
                <Text style={textSmallGrey}>{name}</Text>
                <View style={styles.rule} />
              </View>
              <Text adjustsFontSizeToFit numberOfLines={1} style={styles.value}>
                {money(value, moneySelect)}
              </Text>
              <Text style={textSmallGrey}>
                {charge > 0
                  ? `+ ${partName(isPDA)}${translate('PA_Administrative_Charge').trim()} ${money(charge, moneySelect)}`
                  : inDollars}
              </Text>
            </View>
          )
        })}
      </View>
      {orderNo ? (
        <>
          <Divider marginTop={AppDimens.space_small} marginBottom={AppDimens.space_small} />
          <View style={styles.order}>
            <Text style={textSmallGrey}>{translate('lang_Order_ID')}</Text>
            <Text style={textSmallGrey}>{orderNo}</Text>
          </View>
        </>
      ) : null}
    </Section>
  )
})

const styles = StyleSheet.create({
  amounts: { alignItems: 'center', gap: AppDimens.space_min, paddingTop: AppDimens.space_min },
  title: { ...textNormalBlack, textAlign: 'center' },
  chip: {
    ...textSmallGrey,
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_4,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.background,
  },
  amount: { alignItems: 'center', gap: AppDimens.space_4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  rule: { width: AppDimens.space_huge, height: StyleSheet.hairlineWidth, backgroundColor: AppColors.border },
  value: { fontSize: AppDimens.MySize(28), fontWeight: AppDimens.weight_700, color: AppColors.textBlack },
  order: { flexDirection: 'row', justifyContent: 'space-between' },
})
