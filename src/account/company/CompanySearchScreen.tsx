import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { SearchBarHeader } from '@/components/header/SearchBarHeader'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { bottomViewStyle, textNormalGrey } from '@/components/look/CommonStyles'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Link } from '../AccountForm'
import { signedIn } from '../signin/signedIn'
import { CompanyJoinStore, nameOf } from './CompanyJoinStore'

const TYPING_MS = 600

/** Finds the user's company among the registered ones, and asks to join it. */
export default observer(function CompanySearchScreen({ navigation }: ScreenProps) {
  const { keyword, pages, setKeyword, joinCompany } = CompanyJoinStore
  useEffect(() => void CompanyJoinStore.pages.refresh(), [])
  return (
    <View style={styles.screen}>
      <SearchBarHeader
        hint={translate('account_company_search')}
        value={keyword}
        searchDelay={TYPING_MS}
        onValueChange={setKeyword}
        rightText={translate('lang_Cancel')}
        onRightPress={() => navigation.goBack()}
      />
      <PageContainer style={styles.page}>
        <PagesList
          pages={pages}
          renderItem={(company) => (
            <FieldRow
              frame="line"
              value={nameOf(company)}
              end={<Text style={styles.join}>{translate('account_join')}</Text>}
              onPress={async () => {
                if (await signedIn()) void joinCompany(company, navigation)
              }}
            />
          )}
        />
        <View style={styles.foot}>
          <Text style={textNormalGrey}>{translate('account_company_not_found')}</Text>
          <Link
            text={translate('account_register_new_company')}
            onPress={() => navigation.navigate('SelectBusinessType')}
          />
        </View>
      </PageContainer>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { backgroundColor: AppColors.white },
  join: {
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_bold,
    color: AppColors.baseColor,
  },
  foot: {
    ...bottomViewStyle,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: AppDimens.space_4,
    paddingVertical: AppDimens.space_min,
  },
})
