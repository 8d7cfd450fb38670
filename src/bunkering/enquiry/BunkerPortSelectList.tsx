import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { SelectPortStore } from '@/components/named/SelectPortStore'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { FilterSanctionCountries } from '@/components/select/countries'
import { PortSectionList } from '@/components/select/PortSectionList'
import { portSections } from '@/components/select/portSections'
import { PortApi } from '@/core/api/ports'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { PortListParams } from '../routes'

const PAUSE = 1000
const findPorts = (name: string) =>
  PortApi.getCommonSearchPorts(name ? { name, page: { size: 20, current: 1 } } : { forum: 'bunker' })

/** All ports, or those of a name, for a form that asks for one. */
export default observer(function BunkerPortSelectList({
  navigation,
  route,
}: ScreenProps<PortListParams | undefined>) {
  const { selectCallBack, isShipSupply, rightText, reloadAll } = route.params ?? {}
  const [keyWord, setKeyWord] = useState('')
  const [found] = useState(() => new Loaded(findPorts))
  useEffect(() => void found.load(keyWord.trim()), [found, keyWord])
  const search = (text: string) => {
    setKeyWord(text)
    SelectPortStore.setKeyword(text)
    reloadAll?.()
  }
  // The screen below takes over what was chosen meanwhile.
  const confirm = () => {
    runInAction(() => {
      SelectPortStore.shouldChangeCheckedList = true
    })
    navigation.goBack()
    SelectPortStore.refresh?.()
  }
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <SearchBar
            value={keyWord}
            hint={translate('BU_Search_Port')}
            searchDelay={PAUSE}
            onValueChange={search}
          />
        )}
        rightText={rightText}
        onRightPress={confirm}
      />
      <PageContainer safeArea={false}>
        <LoadState store={found}>
          {({ list = [] }) => {
            const ports = isShipSupply ? FilterSanctionCountries({ src: list, key: 'countryCode3d' }) : list
            const sections = portSections(ports)
            return (
              <PortSectionList
                sections={sections}
                indexArray={keyWord ? [] : sections}
                itemTextKey="display"
                itemTextZHKey="detail"
                countryCodeKey="countryCode"
                searchKey={keyWord}
                navigation={navigation}
                selectCallBack={selectCallBack ?? (() => {})}
              />
            )
          }}
        </LoadState>
      </PageContainer>
    </>
  )
})
