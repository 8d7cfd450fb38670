import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { CompanyInfo } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { isVerify } from '../session/userChecks'

/** The operator has not verified the user's company yet. Without a navigation, nothing leads to its registration. */
export const PaddingStatusBar = observer(function PaddingStatusBar({
  navigation,
}: {
  navigation?: ScreenNavigation
}) {
  return (
    <View style={styles.note}>
      <View style={styles.line}>
        <Text aria-hidden style={styles.sign}>
          !
        </Text>
        <Text style={styles.text}>{translate('pending_registration_verification')}</Text>
      </View>
      <Text
        accessibilityRole={navigation && 'link'}
        style={styles.link}
        onPress={navigation && (() => navigation.navigate('SelectBusinessType'))}
      >
        {translate('update_company_information')}
      </Text>
    </View>
  )
})

const phoneOf = ({ phoneDialingCode, phoneNumber = '' }: Partial<CompanyInfo>) =>
  phoneDialingCode ? `+${phoneDialingCode} ${phoneNumber}` : phoneNumber

/** Whom to ask at the user's company. */
export const CompanyInfoSection = observer(function CompanyInfoSection({
  info,
}: {
  info: Partial<CompanyInfo>
}) {
  const rows = [
    ['lang_Company_Name', info.name],
    ['lang_contact_person', info.contactName],
    ['lang_company_profile_contact_number', phoneOf(info)],
    ['lang_info_department', info.department],
    ['registration_common_title', info.designation],
  ] as const
  return (
    <View style={styles.section}>
      {!isVerify() && <PaddingStatusBar />}
      <Text accessibilityRole="header" style={styles.title}>
        {translate('COMPANY_INFORMATION')}
      </Text>
      <View>
        {rows.map(([label, value = '']) => (
          <FieldRow key={label} layout="beside" frame="line" label={translate(label)} value={value} />
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  note: {
    gap: AppDimens.space_4,
    marginHorizontal: 32,
    padding: AppDimens.space_small,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: AppColors.yellow,
    backgroundColor: '#FFFBE6',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  sign: {
    width: 16,
    height: 16,
    borderRadius: 8,
    overflow: 'hidden',
    lineHeight: 16,
    fontSize: AppDimens.font_size_small,
    textAlign: 'center',
    color: AppColors.white,
    backgroundColor: '#FFC226',
  },
  text: { ...textNormalBlack, flex: 1 },
  link: { fontSize: AppDimens.font_size_normal, color: '#666666', textDecorationLine: 'underline' },
  section: { gap: AppDimens.space_small, paddingTop: 20 },
  title: { ...cardTitle, paddingHorizontal: AppDimens.margin },
})
