/*
 * Gives the pages of a company's site their common frame. `ofCompany` settles whose site it is
 * before a page mounts, `useSite` gets the data of that company and the header with its menu, and
 * `SitePage` or `SiteList` sets the content under the company's name. Both wait for the details:
 * what they draw is a function of the loaded company.
 */
import { observer } from 'mobx-react-lite'
import { type FunctionComponent, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList, type PagesListProps } from '@/components/lists/PagesList'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView, NoResultView } from '@/components/page/EmptyView'
import { LoadState, UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage, type RecordPageProps } from '@/kit/page/RecordPage'
import { onEvent, onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { CompanyDetails } from '../MiniSiteApi'
import { CompanyHead } from './CompanyHead'
import { siteOf } from './CompanySite'
import { companyAt, type SiteParams } from './companyAt'
import { choosePage, type SitePageName, titleOf } from './pages'

export interface Visit {
  navigation: ScreenNavigation
  companyId: string
}

/** A page of a company opens once it is known whose it is: whoever wants to see the own one signs in first. */
export function ofCompany(Page: FunctionComponent<Visit>) {
  // Wrapped once for each page and outside the component. Done while rendering, it would give
  // React a new component type each time, and the page would lose its state.
  const Observed = observer(Page)
  return observer(function CompanyPage({ navigation, route }: ScreenProps<SiteParams | undefined>) {
    const companyId = companyAt(route.params)
    // The key mounts the page afresh when the id changes. Pages build their stores in `useState`,
    // which would otherwise go on holding those of the first company.
    if (companyId) return <Observed key={companyId} navigation={navigation} companyId={companyId} />
    return (
      <>
        <HeaderBar
          title={translate('ME_mybusiness_account_AccountConfig_CompanyProfile_title')}
          navigation={navigation}
        />
        <PageContainer>
          <UsersOnly>
            <NoResultView />
          </UsersOnly>
        </PageContainer>
      </>
    )
  })
}

interface PageVisit extends Visit {
  page: SitePageName
}

/** What a company tells on this page, and the header that leads to the others. */
export function useSite({ page, navigation, companyId }: PageVisit) {
  // The initialiser runs once per mount, so a later change of `companyId` alone would not reach
  // it; the key set in `ofCompany` is what keeps the two in step.
  const [site] = useState(() => siteOf(companyId))
  const load = page === 'CompanyDetailsNew' ? site.loadHome : site.loadDetails
  useRefresh(load, onOpen, onReturn(navigation), onEvent(LANGUAGE_CHANGE))
  const header = {
    title: titleOf(page),
    navigation,
    rightIcon: images.payment.menu,
    rightLabel: translate('minisite_menu'),
    onRightPress: () => void choosePage(page, companyId),
  }
  return { site, header }
}

interface SitePageProps extends PageVisit, Pick<RecordPageProps<CompanyDetails>, 'check' | 'foot'> {
  children: (company: CompanyDetails) => ReactNode
}

/** One page of a company, under its name. */
export const SitePage = observer(function SitePage({ children, check, foot, ...visit }: SitePageProps) {
  // With `children`, `check` and `foot` taken out, `visit` holds just what `useSite` needs: page,
  // navigation and company id.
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

/**
 * `observer` does not keep the type parameter, so `SiteList` is cast back to a generic function at
 * its end. Both places use this type, which ties the rows of `pages` to those that `renderItem`
 * receives.
 */
type SiteListProps<Row> = PageVisit & PagesListProps<Row> & { head?: ReactNode }

/** The same for rows that come page by page. `head` stands above them. */
export const SiteList = observer(function SiteList<Row>({
  page,
  navigation,
  companyId,
  head,
  ...list
}: SiteListProps<Row>) {
  const { site, header } = useSite({ page, navigation, companyId })
  // `useSite` loads only what belongs to the company, so the rows need a load of their own. It
  // does not wait for the details, though the list is drawn only once they are there. `onReturn`
  // is not passed here, unlike in `useSite`.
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

/**
 * The page gives up its padding so that the band with the company's name reaches the edges;
 * `content` puts the padding back for what follows.
 */
const styles = StyleSheet.create({
  page: { padding: 0, gap: 0 },
  nothing: { minHeight: AppDimens.height * 0.7 },
  content: { gap: AppDimens.space_small, padding: AppDimens.space_small },
})
