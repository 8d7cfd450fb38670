import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PagesList } from '@/components/lists/PagesList'
import { UsersOnly } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { OpenPositionItem } from './OpenPositionItem'
import { OpenPositions } from './OpenPositions'

/** Where and when the company's ships are free, and whether searches may find that. */
export default observer(function OpenPositionListScreen({ navigation }: ScreenProps) {
  const [{ pages, toggleHidden }] = useState(() => new OpenPositions())
  useRefresh(() => currentUser.isLogin && pages.refresh(), onOpen, onReturn(navigation), onSignIn)
  return (
    <>
      <HeaderBar
        title={translate('ME_mybusiness_OpenPositionList_commonheader_title')}
        navigation={navigation}
      />
      <PageContainer safeArea={false}>
        <UsersOnly>
          <PagesList
            pages={pages}
            emptyText={translate('ME_mybusiness_no_positions_yet')}
            renderItem={(position) => (
              <OpenPositionItem
                position={position}
                onToggle={() => toggleHidden(position)}
                onEdit={() => navigation.navigate('OpenPositionEdit', { id: position.id })}
              />
            )}
          />
        </UsersOnly>
      </PageContainer>
    </>
  )
})
