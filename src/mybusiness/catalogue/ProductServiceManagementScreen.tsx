import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { isMyself } from '@/account'
import { forDisplay } from '@/common/dates'
import { PictureRow } from '@/components/display/PictureRow'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { PagesList } from '@/components/lists/PagesList'
import { EmptyView } from '@/components/page/EmptyView'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { inARow } from '@/i18n/inARow'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import type { ListedProduct } from '../CatalogueApi'
import { type CatalogueParams, CompanyItems } from '../items/CompanyItems'
import { OwnProducts } from './OwnProducts'

const languagesOf = ({ acceptLanguage = [] }: ListedProduct) =>
  inARow(acceptLanguage.map((language) => translate(language === 'zh' ? 'Chinese' : 'English')))

/** What a company sells. */
export default observer(function ProductServiceManagementScreen({
  navigation,
  route,
}: ScreenProps<CatalogueParams | undefined>) {
  const { params } = route
  return params?.store_id && !isMyself(params.store_id) ? (
    <CompanyItems navigation={navigation} params={params} />
  ) : (
    <OwnCatalogue navigation={navigation} />
  )
})

/** To change, to hide from its visitors, and the way to add more. */
const OwnCatalogue = observer(function OwnCatalogue({ navigation }: { navigation: ScreenNavigation }) {
  const [store] = useState(() => new OwnProducts())
  useRefresh(() => currentUser.isLogin && store.pages.refresh(), onOpen, onReturn(navigation), onSignIn)
  const addText = translate('minisite_add_product')
  const add = () => navigation.navigate('EditServiceScreen')
  return (
    <>
      <HeaderBar
        title={translate('minisite_own_products')}
        navigation={navigation}
        rightText={translate('lang_Add')}
        onRightPress={add}
      />
      <PageContainer>
        <UsersOnly>
          <SearchInputBar hint={translate('lang_search')} searchDelay={800} onValueChange={store.search} />
          <PagesList
            pages={store.pages}
            ListEmptyComponent={
              store.name ? undefined : (
                <EmptyView title={translate('minisite_no_products')} action={addText} onAction={add} />
              )
            }
            renderItem={(product) => (
              <RecordCard
                onPress={
                  product.visible
                    ? () => navigation.navigate('productDetail', { product_id: product.id })
                    : undefined
                }
                actions={[
                  { title: translate('lang_delete'), onPress: () => store.remove(product) },
                  {
                    title: translate(product.visible ? 'Hide' : 'Show'),
                    onPress: () => store.toggleVisible(product),
                  },
                  {
                    title: translate('Edit'),
                    onPress: () =>
                      navigation.navigate('EditServiceScreen', {
                        productId: product.id,
                        acceptLanguage: product.acceptLanguage,
                      }),
                  },
                ]}
              >
                <PictureRow
                  picture={product.images?.[0]?.url}
                  title={product.name}
                  lines={[
                    product.createdDate
                      ? labelled(translate('Date_Created'), forDisplay(product.createdDate))
                      : undefined,
                    labelled(translate('lang_Language'), languagesOf(product)),
                    labelled(
                      translate('Supplier_EditProductServiceItem_Visible'),
                      translate(product.visible ? 'lang_Yes' : 'lang_No'),
                    ),
                  ]}
                />
              </RecordCard>
            )}
          />
        </UsersOnly>
      </PageContainer>
    </>
  )
})
