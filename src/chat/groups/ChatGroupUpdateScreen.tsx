/*
 * Lets the user type a new name for a group and submit it. The group's store comes in with the
 * route and holds the draft, so the field and the submit button work on the same text. Submitting
 * calls the store, which trims the name, turns an empty one down with a message and otherwise
 * sends it on.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { ChatGroupStore } from './ChatGroupStore'

/**
 * Counted as typed, before the store trims: spaces at either end use up some of the 50.
 */
const LONGEST = 50

/** Renames a group. */
export default observer(function ChatGroupUpdateScreen({
  route,
  navigation,
}: ScreenProps<{ chatGroupStore: ChatGroupStore }>) {
  const store = route.params.chatGroupStore
  // Run as an initializer, so the draft starts from the current name at the first draw and later
  // draws keep what was typed. The store binds its methods, which lets this one be passed bare.
  useState(store.editGroupInitConfig)
  return (
    <>
      <HeaderBar title={translate('IM_Chart_Group_Group_Name')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          <FieldRow
            placeholder={translate('IM_Chart_Group_Enter_Name')}
            input={{
              autoFocus: true,
              clear: true,
              maxLength: LONGEST,
              returnKeyType: 'done',
              value: store.editGroupName,
              onChangeText: store.setEditGroupName,
            }}
          />
        </ScrollView>
        <ActionBar actions={[{ title: translate('IM_Submit'), onPress: store.updateChatGroupInfo }]} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({ page: { paddingTop: AppDimens.space_small } })
