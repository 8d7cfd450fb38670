import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import { WebPage } from '@/components/web/WebPage'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { TabPager } from '@/kit/page/TabPager'

export interface SupplyTermsParams {
  title: string
  /** The addresses of the two pages. */
  urls: Record<string, string>
}

/** Two documents, by the names that they have in all languages. */
const PAGES = [
  { name: 'standard_purchase', title: 'Standard Purchase' },
  { name: 'logistic_services', title: 'Logistic Services' },
]

/** The terms of buying in the shop, and of having it delivered. */
export default observer(function StandardAndLogisticTermsScreen({
  navigation,
  route,
}: ScreenProps<SupplyTermsParams>) {
  const { title, urls } = route.params
  return (
    <>
      <HeaderBar title={title} navigation={navigation} />
      <PageContainer>
        <TabPager
          tabs={PAGES.map((page) => page.title)}
          renderTabPage={(index) => {
            const { name = '', title: document } = PAGES[index] ?? {}
            return <WebPage url={urls[name] ?? ''} title={document} />
          }}
        />
      </PageContainer>
    </>
  )
})
