import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { onOpen, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { readOwn } from '../ownCompany'
import { MyFleetItem } from './MyFleetItem'
import { type CompanyShip, PositionApi } from './PositionApi'

const companyShips = () =>
  new Pages<CompanyShip>(
    async () => {
      const answer = await readOwn(PositionApi.getCompanyFleetList)
      return isDone(answer) ? { rows: answer.data ?? [] } : undefined
    },
    { more: false },
  )

/** The ships of the user's company, to read. */
export default observer(function MyFleetListScreen({ navigation }: ScreenProps) {
  const [pages] = useState(companyShips)
  useRefresh(() => currentUser.isLogin && pages.refresh(), onOpen, onSignIn)
  return (
    <>
      <HeaderBar title={translate('ME_mybusiness_MyFleetList_commonheader_title')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <UsersOnly>
          <PagesList pages={pages} renderItem={(ship) => <MyFleetItem ship={ship} />} />
        </UsersOnly>
      </PageContainer>
    </>
  )
})
