import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { FileUtils } from '@/common/files/FileUtils'
import { MIME_TYPES } from '@/common/files/kinds'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { InfoRows } from '@/kit/record/InfoRows'
import { copyRows } from '../copyRows'
import { PAYEE } from '../payee'

const ROWS: [labelKey: string, content: string][] = [
  ['BU_Payment_currency', PAYEE.currency],
  ['BU_Account_number', PAYEE.accountNumber],
  ['BU_Swift_code', PAYEE.swift],
  ['BU_Country', PAYEE.country],
  ['lang_CompanyName', PAYEE.companyName],
  ['SS_supplierhomecontactus_address', PAYEE.companyAddress],
  ['BU_Bank', PAYEE.bankName],
  ['ME_mybusiness_bank_address', PAYEE.bankAddress],
  ['BU_Bank_code', PAYEE.bankCode],
  ['BU_Branch', PAYEE.branchCode],
]

const showDocument = () =>
  FileUtils.previewFile({
    documentUrl: `${SOURCE_URL}/api/common/r/oss?path=${PAYEE.documentPath}`,
    type: MIME_TYPES.PDF,
  })

/** The account that a repayment is remitted to: to copy, or as a document. */
export const WireTransferDetails = observer(function WireTransferDetails() {
  const rows = ROWS.map(([key, content]) => ({ leftText: translate(key), rightText: content }))
  return (
    <>
      <Text style={styles.title}>{translate('BU_Wire_transfer')}</Text>
      <InfoRows rows={rows} />
      <ActionBar
        style={styles.buttons}
        actions={[
          { title: translate('lang_copy_text'), onPress: () => copyRows(rows) },
          { title: translate('lang_upcase_Download'), weight: 3, onPress: showDocument },
        ]}
      />
    </>
  )
})

const styles = StyleSheet.create({
  title: {
    ...textNormalBlack,
    paddingBottom: AppDimens.space_min,
    fontWeight: AppDimens.weight_700,
    color: AppColors.baseColor,
  },
  buttons: { paddingHorizontal: 0, paddingBottom: 0 },
})
