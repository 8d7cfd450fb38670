import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { productPages } from './CompanySite'
import { ProductGridItem } from './ProductGridItem'
import type { SiteParams } from './pages'
import { SiteList } from './SitePage'

/** All that a company offers. */
export default observer(function SupplierProductScreen(screen: ScreenProps<SiteParams>) {
  const [pages] = useState(() => productPages(screen.route.params.companyId))
  return (
    <SiteList
      {...screen}
      page="SupplierProductScreen"
      pages={pages}
      numColumns={2}
      emptyText={translate('minisite_no_products')}
      renderItem={(product) => (
        <View style={styles.cell}>
          <ProductGridItem product={product} />
        </View>
      )}
    />
  )
})

const styles = StyleSheet.create({ cell: { flex: 1, padding: AppDimens.space_6 } })
