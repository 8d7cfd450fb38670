import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { TagView } from '@/components/display/TagGroup'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { openChoice } from '@/components/overlay/openChoice'
import { openCountryPicker } from '@/components/select/CountryCodeList'
import { Toast } from '@/core/feedback/Toast'
import { isChinese } from '@/core/language/language'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { AccountForm, Link } from '../AccountForm'
import { goBackPast } from '../goBackPast'
import { SubmitButton } from '../SubmitButton'
import { businessLines, CompanyRegistration, companyTypes } from './CompanyRegistration'

export interface BusinessTypeParams {
  /** Where to go on once the company is registered; without it, back to where the user came from. */
  successPage?: RouteFor
  /** Where the user came from. */
  param?: string
}

/** Registers the user's company, or leads to one that is registered already. */
export default observer(function SelectBusinessTypeScreen({
  navigation,
  route,
}: ScreenProps<BusinessTypeParams | undefined>) {
  const company = useWritten(() => new CompanyRegistration(), { alike: 'company registration' })
  const { type, country } = company

  const chooseType = async () => {
    const index = await openChoice({
      title: translate('account_business_type'),
      options: [...companyTypes.map(({ titleKey }) => translate(titleKey)), translate('lang_Cancel')],
      selected: type && companyTypes.indexOf(type),
      cancel: companyTypes.length,
    })
    const chosen = companyTypes[index ?? companyTypes.length]
    if (chosen) company.set({ type: chosen })
  }
  const chooseCountry = async () => {
    const chosen = await openCountryPicker({ selectedId: country?.iso })
    if (chosen) company.set({ country: chosen })
  }
  const send = async () => {
    if (!(await company.send())) return
    Toast.success(translate('lang_User_Toast_RegisterSuccess_lable'))
    if (!navigation.isFocused()) return navigation.goBack()
    const { successPage } = route.params ?? {}
    if (successPage) navigation.navigate(successPage)
    else goBackPast(navigation, ['SelectBusinessType', 'linkCompany'])
  }
  return (
    <AccountForm title={translate('SS_Company_Registration')} navigation={navigation}>
      <FieldRow
        label={translate('account_business_type')}
        required
        frame="box"
        value={type && translate(type.titleKey)}
        placeholder={translate('select')}
        end="down"
        onPress={() => void chooseType()}
      />
      <FieldRow
        label={translate('lang_CompanyName')}
        required
        frame="box"
        input={{
          value: company.name,
          onChangeText: (name) => company.set({ name }),
          maxLength: 100,
          clear: true,
          autoComplete: 'organization',
          textContentType: 'organizationName',
        }}
      />
      <FieldRow
        label={translate('lang_Country')}
        required
        frame="box"
        flag={country?.iso}
        value={isChinese() ? country?.nameZh : country?.name}
        placeholder={translate('select')}
        end="down"
        onPress={() => void chooseCountry()}
      />
      <FieldRow label={translate('ME_mybusiness_account_AccountConfig_BusinessCoverage_title')} required>
        <View style={styles.chips}>
          {businessLines.map(({ role, title }) => (
            <TagView
              key={role}
              data={{ name: translate(title), checked: company.lines.includes(role) }}
              disabled={false}
              fontSize={AppDimens.font_size_normal}
              itemStyle={styles.chip}
              onPress={() => company.toggle(role)}
            />
          ))}
        </View>
      </FieldRow>
      <SubmitButton
        title={translate('register_label_asnew')}
        disabled={!company.isComplete}
        whyNot={company.check.passes}
        onPress={() => void send()}
      />
      <View style={styles.join}>
        <Link text={translate('account_join_company')} onPress={() => navigation.navigate('linkCompany')} />
      </View>
    </AccountForm>
  )
})

const styles = StyleSheet.create({
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  chip: { minHeight: 44, borderRadius: 22 },
  join: { alignItems: 'center' },
})
