import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { CompanyNewsItem } from './CompanyNewsItem'
import { newsPages } from './CompanySite'
import { ofCompany, SiteList } from './SitePage'

export default ofCompany(function CompanyNewsScreen(visit) {
  const [pages] = useState(() => newsPages(visit.companyId))
  return (
    <SiteList
      {...visit}
      page="CompanyNewsScreen"
      pages={pages}
      emptyText={translate('minisite_no_news')}
      renderItem={(news) => (
        <View style={styles.row}>
          <CompanyNewsItem news={news} />
        </View>
      )}
    />
  )
})

const styles = StyleSheet.create({
  row: {
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
})
