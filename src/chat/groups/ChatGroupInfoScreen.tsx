import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Toggle } from '@/components/inputs/Toggle'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ArrowRow } from '@/components/named/ArrowRow'
import { openDialog } from '@/components/overlay/Dialog'
import { openChoice } from '@/components/overlay/openChoice'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BizType } from '../ChatConstants'
import { myChatId } from '../chatAccount'
import { ChatType } from '../client/IMConstant'
import { ConversationStore } from '../deals/ConversationStore'
import { partnerIn } from '../messages/names'
import type { ChatUser } from '../records'
import { ChatGroupStore } from './ChatGroupStore'
import { MemberGrid } from './MemberGrid'

export interface InfoParams {
  conversationId: string
  type: ChatType
}

/** A chat's members and settings. */
export default observer(function ChatGroupInfoScreen({ route, navigation }: ScreenProps<InfoParams>) {
  const { conversationId, type } = route.params
  const [store] = useState(() => new ChatGroupStore(conversationId))
  useLayoutEffect(() => void store.info.load(), [store])

  const count = store.groupMemberArr.length
  const title = translate(type === ChatType.group ? 'IM_Chart_Group_Group_title' : 'IM_chat_info')
  return (
    <>
      <HeaderBar
        title={type === ChatType.group && count ? `${title} (${count})` : title}
        navigation={navigation}
      />
      <PageContainer>
        <LoadState store={store.info} empty={<EmptyView text={translate('IM_left_group')} />}>
          {() => <Info store={store} navigation={navigation} />}
        </LoadState>
      </PageContainer>
    </>
  )
})

interface InfoProps {
  store: ChatGroupStore
  navigation: ScreenNavigation
}

async function askToLeave(store: ChatGroupStore) {
  const title = translate(store.canDisband ? 'IM_Chart_Group_disband_prompt' : 'IM_Chart_Group_leave_prompt')
  const options = [translate('IM_Yes'), translate('IM_Cancel')]
  if ((await openChoice({ title, options, destructive: 0, cancel: 1 })) !== 0) return
  await (store.canDisband ? store.deleteChatGroup() : store.leaveChatGroup())
}

/** In a chat of their own, where whoever has no name here has none either. */
const writeTo =
  ({ groupMemberArr }: ChatGroupStore) =>
  ({ imUserName, anonymous }: ChatUser) =>
    imUserName === myChatId() || anonymous
      ? undefined
      : () =>
          void ConversationStore.createCharteringConversation(
            BizType.COMMON,
            '',
            imUserName,
            undefined,
            groupMemberArr,
          )

const Info = observer(function Info({ store, navigation }: InfoProps) {
  const [isWhole, setWhole] = useState(false)
  const { groupInfo, groupId: accusedGroup } = store
  const isGroup = store.type === ChatType.group

  return (
    <ScrollView>
      <MemberGrid
        cells={isWhole ? store.showMoreGroupMemberArr : store.showGroupMemberArr}
        onMember={isGroup ? writeTo(store) : () => undefined}
        onChange={(isRemoving) =>
          navigation.navigate('IMSelectMembersScreen', { chatGroupStore: store, isRemoving })
        }
      />
      {store.isShowMoreBtn && !isWhole && (
        <TextButton
          buttonText={translate('IM_Chart_Group_View_More')}
          color={AppColors.baseColor}
          style={styles.more}
          onPress={() => setWhole(true)}
        />
      )}
      <View style={styles.block}>
        {isGroup && store.isOwner && (
          <ArrowRow
            text={translate('IM_Chart_Group_Group_Name')}
            value={groupInfo.groupName ?? translate('IM_Chart_Group_Not_Set')}
            onPress={() => navigation.navigate('ChatGroupUpdateScreen', { chatGroupStore: store })}
          />
        )}
        {(store.isShowAnonymous || !isGroup) && <OwnName store={store} />}
        <ArrowRow
          text={translate('IM_report')}
          showLine={false}
          onPress={() =>
            navigation.navigate('ChatReportScreen', {
              accusedAccount: isGroup ? accusedGroup : partnerIn(store.groupMemberArr)?.imUserName,
              isGroup,
            })
          }
        />
      </View>
      {isGroup && (
        <TextButton
          buttonText={translate(
            store.canDisband ? 'IM_Chart_Group_Disband_Group_Chat' : 'IM_Chart_Group_Delete_and_Leave',
          )}
          color={AppColors.red}
          style={[styles.more, styles.block]}
          onPress={() => void askToLeave(store)}
        />
      )}
    </ScrollView>
  )
})

/** What the others see of the user, and the way out of anonymity. */
const OwnName = observer(function OwnName({ store }: { store: ChatGroupStore }) {
  const { currentAnonymousInfo: own, isShowAnonymous, isAnonymous } = store
  const ask = () =>
    openDialog({
      title: translate('IM_Chart_Group_anonymous_end_prompt'),
      buttons: [
        { text: translate('IM_Cancel'), kind: 'cancel' },
        { text: translate('IM_Yes'), onPress: () => void store.setCurrentUserAnonymous() },
      ],
    })
  return (
    <>
      <FieldRow
        layout="beside"
        frame="line"
        labelWidth="auto"
        label={translate('IM_Chart_Group_anonymous_My_Name')}
        value={own?.imNickName}
        valueStyle={styles.value}
      />
      {isShowAnonymous && (
        <FieldRow
          layout="beside"
          frame="line"
          labelWidth="auto"
          label={translate('IM_Chart_Group_anonymous_Anonymous_chat')}
          end={
            <Toggle
              accessibilityLabel={translate('IM_Chart_Group_anonymous_Anonymous_chat')}
              value={isAnonymous}
              disabled={!isAnonymous}
              onValueChange={() => void ask()}
            />
          }
        />
      )}
    </>
  )
})

const styles = StyleSheet.create({
  value: { textAlign: 'right' },
  block: { marginTop: AppDimens.space_small },
  more: { alignItems: 'center', justifyContent: 'center', minHeight: 52, backgroundColor: AppColors.white },
})
