import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { matches } from '@/common/pinyin'
import { HeaderBar } from '@/components/header/HeaderBar'
import { List } from '@/components/lists/List'
import { SectionHead } from '@/components/lists/SectionIndexList'
import { images } from '@/components/look/images'
import { AlphabetSectionList } from '@/components/named/AlphabetSectionList'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ChatListStore } from '../ChatListStore'
import { ChatType } from '../client/IMConstant'
import { ConversationCell } from '../list/ConversationCell'
import { titleOf } from '../list/conversationTexts'
import type { Conversation } from '../records'
import { ContactCell } from '../search/ContactCell'
import { SearchField } from '../search/SearchField'
import { ForwardConfirmDialog } from './ForwardConfirmDialog'
import {
  type ChatContact,
  ForwardContactStore,
  type ForwardParams,
  type ForwardTarget,
} from './ForwardContactStore'

const RECENT = 6

/** A contact as a chat to forward to. Whether there is one shows when something is sent. */
const chatOf = (contact: ChatContact): ForwardTarget => ({
  conversationId: '',
  type: ChatType.single,
  messageInfo: { ...contact, subject: contact.imNickName },
  messageUserInfos: [contact],
})

/** Where do the messages go? */
export default observer(function IMTransmitSelectMembersScreen({
  route,
  navigation,
}: ScreenProps<ForwardParams>) {
  const [store] = useState(() => new ForwardContactStore(route.params.bizType, navigation.goBack))
  useEffect(() => {
    void store.getIMUserContacts()
    return store.clearSearchBox
  }, [store])

  return (
    <>
      <HeaderBar title={translate('IM_Select_A_Chat_list')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <SearchField hint={translate('HM_Search')} onValueChange={store.onSearch} />
        {store.searchKey ? <Found store={store} /> : <Everybody store={store} />}
      </PageContainer>
      <ForwardConfirmDialog
        chatListItem={store.chatListItem}
        show={store.isShow}
        message={translate('IM_Message_Send')}
        leftBtnText={translate('IM_Message_Transmit_Cancel')}
        rightBtnText={translate('IM_Send')}
        cancelDialog={() => store.showOrDismissDialog()}
        okDialog={() => store.confirm(route.params)}
      />
    </>
  )
})

interface ChooserProps {
  store: ForwardContactStore
}

const Nothing = () => (
  <EmptyView
    icon={images.icon.icon_im_conversation_list_empty}
    text={translate('IM_Select_Group_list_No_data')}
  />
)

/** The latest chats, and all contacts under their letters. */
const Everybody = observer(function Everybody({ store }: ChooserProps) {
  const recent = ChatListStore.conversationArr.slice(0, RECENT)
  return (
    <AlphabetSectionList
      data={store.contactArr}
      getTextForDisplay={({ key }) => key}
      keyExtractor={({ imUserName }) => imUserName}
      renderItem={({ item }) => (
        <ContactCell item={item} onCellClick={(contact) => store.showOrDismissDialog(chatOf(contact))} />
      )}
      ItemSeparatorComponent={NoLine}
      ListHeaderComponent={
        recent.length > 0 ? (
          <>
            <SectionHead title={translate('IM_recent_chat')} />
            {recent.map((chat) => (
              <ConversationCell
                key={chat.conversationId}
                item={chat}
                onConversationCellClick={store.showOrDismissDialog}
              />
            ))}
          </>
        ) : undefined
      }
      ListEmptyComponent={recent.length > 0 ? <View /> : <Nothing />}
    />
  )
})

type Hit = Conversation | ChatContact

const Found = observer(function Found({ store }: ChooserProps) {
  const chats = ChatListStore.conversationArr.filter((chat) => matches(titleOf(chat), store.searchKey))
  const partners = chats.flatMap(({ type, messageUserInfos = [] }) =>
    type === ChatType.single ? messageUserInfos.map(({ imUserName }) => imUserName) : [],
  )
  const contacts = store.searchResultArr.filter(({ imUserName }) => !partners.includes(imUserName))
  const hits: Hit[] = [...chats, ...contacts]
  return (
    <List
      data={hits}
      keyExtractor={(hit) => ('conversationId' in hit ? hit.conversationId : hit.imUserName)}
      renderItem={({ item: hit }) =>
        'conversationId' in hit ? (
          <ConversationCell item={hit} onConversationCellClick={store.showOrDismissDialog} />
        ) : (
          <ContactCell item={hit} onCellClick={(contact) => store.showOrDismissDialog(chatOf(contact))} />
        )
      }
      keyboardShouldPersistTaps="handled"
      empty={<Nothing />}
      style={styles.list}
    />
  )
})

const NoLine = () => <View />

const styles = StyleSheet.create({ list: { flex: 1 } })
