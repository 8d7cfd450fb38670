import { observer } from 'mobx-react-lite'
import { ImageButton } from '@/components/buttons/ImageButton'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

type PageOf = (storeId: string) => RouteLink

const profile =
  (initialPage: number): PageOf =>
  (storeId) => ['SupplierStoreAboutStoreScreen', { storeId, initialPage }]

const PAGES: readonly (readonly [title: string, page: PageOf])[] = [
  ['lang_home', (storeId) => ['SupplierStoreDetailScreen', { storeId }]],
  ['SS_AboutStore', profile(0)],
  ['SS_Products', (storeId) => ['SupplierStoreProductListScreen', { storeId }]],
  ['sidemenu_license_cert', profile(2)],
  ['lang_Port_Coverage', profile(3)],
  ['SS_sidemenu_service_rating', profile(1)],
  ['Supplier_ContractUsScreen_commonheader_title', profile(4)],
]

/** In the header of a store's pages: the way to the others. */
export const SupplierStoreMenu = observer(function SupplierStoreMenu({ storeId }: { storeId: string }) {
  const open = async () => {
    const options = [...PAGES.map(([title]) => translate(title)), translate('lang_Cancel')]
    const chosen = await openChoice({ options, cancel: PAGES.length })
    const [, page] = PAGES[chosen ?? -1] ?? []
    if (page) NavigationService.open(page(storeId))
  }
  return (
    <ImageButton
      accessibilityLabel={translate('lang_more')}
      icon={images.payment.menu}
      onPress={() => void open()}
    />
  )
})
