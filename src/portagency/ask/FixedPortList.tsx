/*
 * Lets the user pick a port, from sections loaded at the start or from a search. With an empty
 * keyword the panel gets the loaded sections; with a keyword it gets the matches of the search
 * store, and failure, waiting and retry follow the same switch. A chosen port goes to the caller's
 * `onPortSelect`, cut down to id, name and display.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { RequestErrorView } from '@/components/page/EmptyView'
import { Loaded } from '@/components/page/Loaded'
import { PageContainer } from '@/components/page/PageContainer'
import { PortSearchPanel } from '@/components/select/PortSearchPanel'
import { DEFAULT_EMPTY_VIEW } from '@/components/select/PortSectionList'
import { loadPortList } from '@/components/select/portLists'
import { portSections } from '@/components/select/portSections'
import { SearchablePortListStore } from '@/components/select/SearchablePortListStore'
import type { LocationPort } from '@/core/api/places'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import { failure } from '@/core/request/failure'
import { translate } from '@/i18n/translate'

export interface FixedPortParams {
  onPortSelect?(port: LocationPort): void
}

async function loadPorts() {
  // Both lists are asked for at the same time, so the wait is that of the slower request and not
  // the sum of the two.
  const [all, popular] = await Promise.all([
    loadPortList({ forum: 'bunker' }),
    loadPortList({ hot: 'popular', forum: 'bunker', needHot: true }),
  ])
  // Without the full list the whole load fails, while a missing popular list just leaves `hot`
  // empty.
  if (!all) return failure()
  return { errorCode: ErrorCode.SUCCESS, data: { sections: portSections(all.list), hot: popular?.hot ?? [] } }
}

/** The popular ports and all others, or those whose name holds a text. */
export default observer(function FixedPortList({
  navigation,
  route: { params },
}: ScreenProps<FixedPortParams | undefined>) {
  const [ports] = useState(() => new Loaded(loadPorts))
  const [search] = useState(() => new SearchablePortListStore())
  // `void` drops the promise, as an effect may return nothing but a cleanup function.
  useEffect(() => void ports.load(), [ports])
  const { keyword, portList, pages } = search
  // Matches form a single section; no matches give no section, rather than one without rows.
  const found = portList.length > 0 ? [{ key: '', data: portList }] : []
  // A failed first load does not mark a search as failed, nor the other way round.
  const hasFailed = keyword ? pages.status === 'failed' : ports.isError
  const isWaiting = keyword ? pages.status === 'refreshing' : ports.isLoading
  const retry = keyword ? pages.refresh : ports.reload
  return (
    <>
      <HeaderBar title={translate('CH_cart_vesselnfo_selectport')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <PortSearchPanel<LocationPort>
          finalSections={keyword ? found : (ports.data?.sections ?? [])}
          hotData={ports.data?.hot}
          popularSectionTitle={translate('TL_Popular_Ports')}
          itemTextKey={isChinese() ? 'display' : 'name'}
          itemTextZHKey="detail"
          countryCodeKey="countryCode"
          searchHint={translate('PA_Search_Port')}
          searchDelay={600}
          searchKey={keyword}
          onValueChange={search.onSearch}
          hiddenEmptyView={hasFailed || isWaiting}
          emptyView={isWaiting ? DEFAULT_EMPTY_VIEW : <RequestErrorView onPress={retry} />}
          selectCallBack={({ id, name, display }) => params?.onPortSelect?.({ id, name, display })}
          navigation={navigation}
        />
      </PageContainer>
    </>
  )
})
