import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'

export default observer(function AccountWriteOffTermsScreen({ navigation }: ScreenProps) {
  return (
    <RecordPage title={translate('Account_write_off')} navigation={navigation}>
      <Text accessibilityRole="header" style={styles.title}>
        {translate('Account_write_off_term_title')}
      </Text>
      <Text style={styles.text}>{translate('Account_write_off_term_1')}</Text>
      <Text style={[styles.text, styles.warning]}>{translate('Account_write_off_term_2')}</Text>
      <Text style={styles.text}>{translate('Account_write_off_term_3')}</Text>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  title: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  text: { fontSize: AppDimens.font_size_normal, lineHeight: 20, color: AppColors.textLabel },
  warning: { fontWeight: AppDimens.weight_600, color: AppColors.textBlack },
})
