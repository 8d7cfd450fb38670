import { makeAutoObservable } from 'mobx'
import type { TextStyle } from 'react-native'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode } from '@/core/request/ErrorCode'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { BizType } from '../ChatConstants'
import { myChatId } from '../chatAccount'
import { ChatType } from '../client/IMConstant'
import { ConversationStore } from '../deals/ConversationStore'
import type { ChatGroupStore } from '../groups/ChatGroupStore'
import { IMBrokerApi } from '../IMBrokerApi'
import type { ChatUser } from '../records'
import type { ContactRecord } from '../search/ContactCell'
import { findContacts } from '../search/findContacts'

export interface AlertSegment {
  text: string
  fontWeight?: TextStyle['fontWeight']
}

/** Why somebody is chosen: for a new chat, or to join or leave a group. */
export interface SelectMembersParams {
  chatGroupStore?: ChatGroupStore
  isRemoving?: boolean
}

/** Contacts to choose from, and what is done with the choice. */
export class SelectMembersStore {
  searchKey = ''
  showAlert = false
  private chosen = new Set<string>()
  readonly people = new Loaded<[], ChatUser[]>(async () =>
    this.isRemoving
      ? { errorCode: ErrorCode.SUCCESS, data: this.group?.groupMemberArr }
      : IMBrokerApi.getIMUserContacts(myChatId()),
  )

  constructor(
    private params: SelectMembersParams,
    private onDone: () => void,
  ) {
    makeAutoObservable<this, 'params'>(this, { params: false }, { autoBind: true })
  }

  private get group() {
    return this.params.chatGroupStore
  }

  get isRemoving() {
    return Boolean(this.params.isRemoving)
  }

  /** How many more the group takes. */
  get room() {
    if (!this.group || this.isRemoving) return undefined
    const { maxMembers = 0, currentMembers = 0 } = this.group.groupInfo
    return Math.max(0, maxMembers - currentMembers)
  }

  get title() {
    if (this.isRemoving) return translate('IM_select_memeber_Remove_Members')
    return translate(
      this.group ? 'IM_select_memeber_Select_Group_Members' : 'IM_Conversation_list_Popover_menu_New_Chat',
    )
  }

  private get others() {
    return this.people.data?.filter(({ imUserName }) => imUserName !== myChatId()) ?? []
  }

  get contacts(): ContactRecord[] {
    const { searchKey, chosen } = this
    const members = this.isRemoving ? [] : (this.group?.groupMemberArr ?? [])
    const present = new Set(members.map(({ imUserName }) => imUserName))
    return findContacts(this.others, searchKey).map((person) => ({
      ...person,
      isCheck: chosen.has(person.imUserName),
      disable: present.has(person.imUserName),
    }))
  }

  /** In the order in which they were chosen. */
  get selected() {
    const byName = new Map(this.others.map((person) => [person.imUserName, person]))
    return [...this.chosen].flatMap((name) => byName.get(name) ?? [])
  }

  /** The question whether to go on, with the names in it. */
  get alertMsgArr(): AlertSegment[] {
    const names = inARow(this.selected.map(({ imNickName }) => imNickName))
    const [before = '', after = ''] = translate(this.question).split('{0}')
    return [{ text: before }, { text: names, fontWeight: '600' }, { text: after }]
  }

  private get question() {
    if (this.isRemoving) return 'IM_ask_to_remove_members'
    return this.group ? 'IM_ask_to_add_members' : 'IM_ask_to_start_group'
  }

  setSearchKey(text: string) {
    this.searchKey = text.trim()
  }

  toggle({ imUserName }: Pick<ChatUser, 'imUserName'>) {
    if (this.chosen.delete(imUserName)) return
    if (this.room !== undefined && this.chosen.size >= this.room) return Toast.show(this.limitText)
    this.chosen.add(imUserName)
  }

  get limitText() {
    if (this.room === undefined) return ''
    const { maxMembers } = this.group?.groupInfo ?? {}
    return `${translate('IM_select_memeber_No_more_than')}${maxMembers}${translate('IM_select_memeber_group_members')}`
  }

  setShowAlert(isShown: boolean) {
    this.showAlert = isShown
  }

  /** A chat with one person disturbs nobody until something is written: it needs no second word. */
  confirm() {
    if (this.group || this.chosen.size > 1) this.setShowAlert(true)
    else void this.carryOut()
  }

  onAlertYesPress() {
    this.setShowAlert(false)
    void this.carryOut()
  }

  private carryOut = once(async () => {
    const { selected, group } = this
    if (group) return this.isRemoving ? group.removeGroupMembers(selected) : group.addGroupMembers(selected)
    const members = [{ imUserName: myChatId() }, ...selected.map(({ imUserName }) => ({ imUserName }))]
    const chatType = selected.length > 1 ? undefined : ChatType.single
    await ConversationStore.createChatGroupConversation(
      BizType.COMMON,
      '',
      members,
      undefined,
      this.onDone,
      undefined,
      chatType,
    )
  })
}
