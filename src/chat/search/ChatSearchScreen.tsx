/*
 * Shows a search field above one list of contacts and messages. The field hands its text to the
 * store, whose sections are drawn as they come, and pressing a row opens the chat. While there are
 * no hits, Nothing decides from the state of the store what to show instead.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { Spinner } from '@/components/display/Spinner'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SectionHead, SectionIndexList } from '@/components/lists/SectionIndexList'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { EmptyView, NoResultView, RequestErrorView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BizType } from '../ChatConstants'
import { ConversationStore } from '../deals/ConversationStore'
import { ConversationCell } from '../list/ConversationCell'
import { titleOf } from '../list/conversationTexts'
import { openChat } from '../openChat'
import type { ChatUser, Conversation } from '../records'
import { ChatHistorySearchStore as store } from './ChatHistorySearchStore'
import { ContactCell } from './ContactCell'
import { SearchField } from './SearchField'

type Hit = ChatUser | Conversation

/**
 * Contacts and messages share one list, and this tells them apart when a key or a cell is needed.
 * The store sets conversationId on every message hit.
 */
const isConversation = (hit: Hit): hit is Conversation => 'conversationId' in hit

/**
 * In a hit, latestMessage is the message that was found, so the chat is opened at that place and
 * not at its end.
 */
const openHit = ({ conversationId, type, latestMessage: targetMessage, messageInfo }: Conversation) =>
  openChat({ conversationId, type, targetMessage, title: titleOf({ messageInfo }) })

/**
 * A contact has no conversation id to open, only a user name.
 */
const openContact = ({ imUserName }: ChatUser) =>
  void ConversationStore.createCharteringConversation(BizType.COMMON, '', imUserName)

/** Finds contacts, and messages in every conversation. */
export default observer(function ChatSearchScreen({ navigation }: ScreenProps) {
  // The store outlives the screen. Returned from the effect, the clearing runs when the screen
  // goes, so the next visit starts empty and a running search is dropped.
  useEffect(() => store.clearSearchBox, [])
  return (
    <>
      <HeaderBar title={translate('HM_Search')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <SearchField
          autoFocus
          hint={translate('IM_Conversation_list_Search_chat_history')}
          searchDelay={300}
          onValueChange={store.onSearch}
        />
        <SectionIndexList<Hit>
          sections={store.searchResultArr.map(({ sectionTitle: key, data }) => ({ key, data }))}
          keyOf={(hit) => (isConversation(hit) ? (hit.latestMessage?.messageId ?? '') : hit.imUserName)}
          renderSectionHeader={({ key }) => <SectionHead title={key} />}
          renderItem={(hit) =>
            isConversation(hit) ? (
              <ConversationCell item={hit} onConversationCellClick={openHit} />
            ) : (
              <ContactCell item={hit} onCellClick={openContact} />
            )
          }
          sticky={false}
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          empty={<Nothing />}
        />
      </PageContainer>
    </>
  )
})

/**
 * The order of the questions matters, because the key is set as soon as a search starts and stays
 * after a failure. Asked first, it would report no results in both cases. Only without a key does
 * the hint to search remain.
 */
const Nothing = observer(function Nothing() {
  if (store.isSearching) return <Spinner style={styles.waiting} />
  if (store.hasFailed) return <RequestErrorView onPress={() => void store.retry()} />
  if (store.searchKey) return <NoResultView />
  return (
    <EmptyView icon={images.icon.noResult} text={translate('IM_Conversation_list_Search_chat_history')} />
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: AppColors.background },
  waiting: { flexGrow: 1 },
})
