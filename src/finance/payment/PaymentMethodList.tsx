import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { LedraStore } from '../line/LedraStore'
import { MethodRow } from './MethodRow'
import type { OfferedMethod } from './offeredMethods'
import type { PaymentSelectStore } from './PaymentSelectStore'
import { TransferDetails } from './TransferDetails'

type Navigation = Pick<ScreenNavigation, 'navigate'>

interface RowProps {
  method: OfferedMethod
  choice: PaymentSelectStore
  navigation: Navigation
}

const balanceOf = ({ availableBalance, creditCurrency }: OfferedMethod) =>
  `${translate('BU_Available_Balance')} ${money(availableBalance, creditCurrency)}`

/** The platform's credit line, or the way to one. */
const CreditRow = observer(function CreditRow({ method, choice, navigation }: RowProps) {
  if (!method.applyCredit)
    return (
      <MethodRow
        method={method}
        choice={choice}
        end={
          <Button
            theme="FLEX"
            title={translate('BU_button_apply')}
            style={styles.apply}
            onPress={() => void LedraStore.routeCredit()}
          />
        }
      >
        <Text style={textSmallGrey}>{translate('BU_Credit_tips')}</Text>
      </MethodRow>
    )
  return (
    <>
      <MethodRow method={method} choice={choice}>
        <Text style={textSmallGrey}>{`(${balanceOf(method)})`}</Text>
      </MethodRow>
      <TextButton
        buttonText={`${translate('BU_Apply_Additional')} >>`}
        fontSize={AppDimens.font_size_small}
        color={AppColors.baseColor}
        style={styles.more}
        onPress={() => navigation.navigate('ApplyTemporaryIncrement')}
      />
    </>
  )
})

const SupplierCreditRow = observer(function SupplierCreditRow({ method, choice }: RowProps) {
  const { applyCredit, status, description } = method
  return (
    <MethodRow method={method} choice={choice}>
      <Text style={textSmallGrey}>{applyCredit ? balanceOf(method) : description}</Text>
      {Boolean(applyCredit) && !status && (
        <Text style={styles.alert}>{translate('SS_credit_from_supplier_alert')}</Text>
      )}
    </MethodRow>
  )
})

const OtherRow = observer(function OtherRow({ method, choice }: RowProps) {
  const isChosen = choice.paymentMethodSelect?.alias === method.alias
  return (
    <>
      <MethodRow method={method} choice={choice}>
        {method.description ? <Text style={textSmallGrey}>{method.description}</Text> : null}
      </MethodRow>
      {isChosen && <TransferDetails method={method} proofs={choice.proofs} />}
    </>
  )
})

const ROWS: Record<string, typeof OtherRow | undefined> = {
  CREDIT: CreditRow,
  SUPPLIER_CREDIT: SupplierCreditRow,
}

/** The methods that this payer is offered for this payment. */
export const PaymentMethodList = observer(function PaymentMethodList({
  choice,
  navigation,
}: Omit<RowProps, 'method'>) {
  return choice.payMethod.map((method) => {
    const Row = ROWS[method.alias] ?? OtherRow
    return (
      <View key={method.alias} style={styles.row}>
        <Row method={method} choice={choice} navigation={navigation} />
      </View>
    )
  })
})

const styles = StyleSheet.create({
  row: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line },
  more: { alignSelf: 'flex-start', marginHorizontal: AppDimens.margin, marginBottom: AppDimens.space_small },
  apply: { minHeight: 32, paddingHorizontal: AppDimens.space_small, paddingVertical: AppDimens.space_4 },
  alert: { fontSize: AppDimens.font_size_small, color: AppColors.errorText },
})
