import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { FileUtils } from '@/common/files/FileUtils'
import { MIME_TYPES } from '@/common/files/kinds'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { payee, SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { InfoRows } from '@/kit/record/InfoRows'
import { copyRows } from '../copyRows'

const ROWS = [
  ['BU_Payment_currency', 'currency'],
  ['BU_Account_number', 'accountNumber'],
  ['BU_Swift_code', 'swift'],
  ['BU_Country', 'country'],
  ['lang_CompanyName', 'companyName'],
  ['SS_supplierhomecontactus_address', 'companyAddress'],
  ['BU_Bank', 'bankName'],
  ['ME_mybusiness_bank_address', 'bankAddress'],
  ['BU_Bank_code', 'bankCode'],
  ['BU_Branch', 'branchCode'],
] as const

const showDocument = () =>
  FileUtils.previewFile({
    documentUrl: `${SOURCE_URL}/api/common/r/oss?path=/${payee?.document}`,
    type: MIME_TYPES.PDF,
  })

/** The account that a repayment is remitted to: to copy, or as a document. */
export const WireTransferDetails = observer(function WireTransferDetails() {
  const rows = ROWS.map(([key, field]) => ({ leftText: translate(key), rightText: payee?.[field] }))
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
