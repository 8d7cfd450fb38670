import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { copyRows } from '../copyRows'
import { FinanceApi, type ReceivingBank } from '../FinanceApi'

const ROWS: [labelKey: string, field: keyof ReceivingBank][] = [
  ['payment_cash_bank_details_name', 'accountName'],
  ['payment_cash_bank_details_bankName', 'bankName'],
  ['payment_cash_bank_details_swift', 'swift'],
  ['payment_cash_bank_details_accountNo', 'accountNumber'],
  ['ME_mybusiness_bank_address', 'bankAddress'],
]

/** The platform's own account, to which the company sends money. */
export const BankInfo = observer(function BankInfo() {
  const [bank] = useState(() => new Loaded(FinanceApi.getTopupBankInfo))
  useRefresh(() => bank.load(), onOpen)
  return (
    <Section padded>
      <LoadState store={bank}>
        {(data) => {
          const rows = ROWS.map(([key, field]) => ({ leftText: translate(key), rightText: data[field] }))
          return (
            <>
              <InfoRows rows={rows} />
              <TextButton
                buttonText={translate('lang_copy_text')}
                color={AppColors.baseColor}
                style={styles.copy}
                onPress={() => void copyRows(rows)}
              />
            </>
          )
        }}
      </LoadState>
    </Section>
  )
})

const styles = StyleSheet.create({ copy: { marginTop: AppDimens.space_small } })
