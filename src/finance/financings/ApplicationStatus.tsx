import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { FINANCE_APP_TYPE } from '../accounts/menus'
import { statusText } from './FinancingRow'

const COLORS: Record<string, string | undefined> = {
  APD: AppColors.green,
  PED: AppColors.darkYellow,
  RJT: AppColors.red,
}

/** How far an application for a financing has come; `code` is one of `FINANCE_APP_TYPE`. */
export const ApplicationStatus = observer(function ApplicationStatus({ code = '' }: { code?: string }) {
  return (
    <Text style={[styles.status, { color: COLORS[code] ?? AppColors.baseColor }]}>
      {statusText(FINANCE_APP_TYPE[code] ?? '')}
    </Text>
  )
})

const styles = StyleSheet.create({
  status: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
