/*
 * Loads the tree of categories for the service port and looks up the one named by the route. What
 * shows depends on the depth below it: a category without children is a single list, one with
 * children gets a tab for each, and children of those become the groups inside ServiceListView. A
 * change of port loads the tree again, while each list view refreshes its own services.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { TabPager } from '@/kit/page/TabPager'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { MarineServiceApi } from '../MarineServiceApi'
import type { CategoryService } from '../records'
import { MarineServicePortStore, onServicePort } from '../service/servicePort'
import { NoServices } from './NoServices'
import { PortBar } from './PortBar'
import { ServiceListView } from './ServiceListView'

export interface ServiceListParams {
  categoryId: string
}

/**
 * Searches depth first, a category before its children, so an id may lie at any level. For a tree
 * A with children B and C, asking for C tries A, then B, whose missing children default to an
 * empty list, then C.
 */
function categoryWith(id: string, categories: readonly CategoryService[] = []): CategoryService | undefined {
  for (const category of categories) {
    const found = category.id === id ? category : categoryWith(id, category.children)
    if (found) return found
  }
  // Reached when this branch holds no match; the caller one level up then goes on with the next
  // sibling.
  return undefined
}

/** All ports have the same categories: those of before stay while another port's come. */
const loadCategories = () => MarineServiceApi.getBusiness(MarineServicePortStore.selectPort.portId)

/** What one category offers at the service port, under a tab for each of its parts. */
export default observer(function MarineServiceListScreen({
  navigation,
  route: { params },
}: ScreenProps<ServiceListParams>) {
  // The initializer runs once for each mount, so renders share one store and its data.
  const [categories] = useState(() => new Loaded(loadCategories))
  useRefresh(categories.load, onOpen, onServicePort)
  // Looked up anew on each render, so the title and tabs follow the data. Before the first answer
  // it is undefined, and the header falls back to the general title.
  const category = categoryWith(params.categoryId, categories.data)
  const { children: parts = [] } = category ?? {}
  return (
    <>
      <HeaderBar
        title={category?.name ?? translate('MS_header_title')}
        navigation={navigation}
        rightIcon={images.icon.search}
        rightLabel={translate('lang_search')}
        onRightPress={() => navigation.navigate('MarineServiceSearch')}
      />
      <PortBar />
      <PageContainer safeArea={false}>
        <LoadState store={categories}>
          {() => {
            // The tree has loaded but does not contain the id, which is not the same as a category
            // without services.
            if (!category) return <NoServices hasRecommended title={translate('lang_text_noresult')} />
            if (parts.length === 0) return <ServiceListView category={category} />
            return (
              <TabPager
                tabs={parts.map(({ name }) => name)}
                renderTabPage={(index) => {
                  // An index without a part draws nothing.
                  const part = parts[index]
                  return part && <ServiceListView category={part} />
                }}
              />
            )
          }}
        </LoadState>
      </PageContainer>
    </>
  )
})
