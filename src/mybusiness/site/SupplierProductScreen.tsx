/*
 * Shows a company's products in two columns, loaded page by page and drawn as cards.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { productPages } from './CompanySite'
import { ProductGridItem } from './ProductGridItem'
import { ofCompany, SiteList } from './SitePage'

/** All that a company offers. */
export default ofCompany(function SupplierProductScreen(visit) {
  // Made once per mount, so a redraw keeps the rows already loaded.
  const [pages] = useState(() => productPages(visit.companyId))
  // An even index stands left and an odd one right, which holds for two columns only: with three,
  // index 2 would get the left padding in the last column.
  return (
    <SiteList
      {...visit}
      page="SupplierProductScreen"
      pages={pages}
      numColumns={2}
      emptyText={translate('minisite_no_products')}
      renderItem={(product, index) => (
        <View style={[styles.cell, index % 2 ? styles.right : styles.left]}>
          <ProductGridItem product={product} companyId={visit.companyId} />
        </View>
      )}
    />
  )
})

// As far from the edge as from each other.
const styles = StyleSheet.create({
  cell: { flex: 1, paddingTop: AppDimens.space_small },
  left: { paddingLeft: AppDimens.space_small, paddingRight: AppDimens.space_6 },
  right: { paddingLeft: AppDimens.space_6, paddingRight: AppDimens.space_small },
})
