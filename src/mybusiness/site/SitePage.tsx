import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage, type RecordPageProps } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { CompanyDetails } from '../MiniSiteApi'
import { CompanyHead } from './CompanyHead'
import { siteOf } from './CompanySite'
import { choosePage, companyAt, type SitePageName, type SiteParams, titleOf } from './pages'

interface Visit extends ScreenProps<SiteParams> {
  page: SitePageName
}

function useSite({ page, navigation, route }: Visit) {
  const companyId = companyAt(route)
  const [site] = useState(() => siteOf(companyId))
  useRefresh(site.loadDetails, onOpen, onReturn(navigation))
  const header = {
    title: titleOf(page),
    navigation,
    rightIcon: images.payment.menu,
    rightLabel: translate('minisite_menu'),
    onRightPress: () => void choosePage(page, companyId),
  }
  return { site, header }
}

interface SitePageProps extends Visit, Pick<RecordPageProps<CompanyDetails>, 'check' | 'foot'> {
  children: (company: CompanyDetails) => ReactNode
}

/** One page of a company, under its name. */
export const SitePage = observer(function SitePage({ children, check, foot, ...visit }: SitePageProps) {
  const { site, header } = useSite(visit)
  return (
    <RecordPage {...header} store={site.details} check={check} foot={foot} contentStyle={styles.page}>
      {(company) => (
        <>
          <CompanyHead look="band" company={company} />
          <View style={styles.content}>{children(company)}</View>
        </>
      )}
    </RecordPage>
  )
})

/** In place of a page's content, where an empty list says it too. */
export const NothingYet = observer(function NothingYet({ text }: { text: string }) {
  return <EmptyView title={translate(text)} style={styles.nothing} />
})

type SiteListProps<Row> = Visit & PagesListProps<Row> & { head?: ReactNode }

/** The same for rows that come page by page. `head` stands above them. */
export const SiteList = observer(function SiteList<Row>({
  page,
  navigation,
  route,
  head,
  ...list
}: SiteListProps<Row>) {
  const { site, header } = useSite({ page, navigation, route })
  useRefresh(list.pages.refresh, onOpen)
  return (
    <>
      <HeaderBar {...header} />
      <PageContainer>
        <LoadState store={site.details}>
          {(company) => (
            <PagesList
              {...list}
              ListHeaderComponent={
                <>
                  <CompanyHead look="band" company={company} />
                  {head}
                </>
              }
            />
          )}
        </LoadState>
      </PageContainer>
    </>
  )
}) as <Row>(props: SiteListProps<Row>) => ReactNode

const styles = StyleSheet.create({
  page: { padding: 0, gap: 0 },
  nothing: { minHeight: AppDimens.height * 0.7 },
  content: { gap: AppDimens.space_small, padding: AppDimens.space_small },
})
