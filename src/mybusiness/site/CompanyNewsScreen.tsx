import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CompanyNewsItem } from './CompanyNewsItem'
import { newsPages } from './CompanySite'
import { companyAt, type SiteParams } from './pages'
import { SiteList } from './SitePage'

export default observer(function CompanyNewsScreen(screen: ScreenProps<SiteParams>) {
  const [pages] = useState(() => newsPages(companyAt(screen.route)))
  return (
    <SiteList
      {...screen}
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
