import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { latin } from '@/common/pinyin'
import { footStyles } from '@/components/buttons/ActionBar'
import { Button } from '@/components/buttons/Button'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { AlphabetSectionList } from '@/components/named/AlphabetSectionList'
import { EmptyView, NoResultView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Portrait } from '../list/Portrait'
import { ContactCell } from '../search/ContactCell'
import { SearchField } from '../search/SearchField'
import { ConfirmAlertDialog } from './ConfirmAlertDialog'
import { type SelectMembersParams, SelectMembersStore } from './SelectMembersStore'

/** Picks contacts for a new chat, or members to join or leave a group. */
export default observer(function IMSelectMembersScreen({
  route,
  navigation,
}: ScreenProps<SelectMembersParams | undefined>) {
  const [store] = useState(() => new SelectMembersStore(route.params ?? {}, navigation.goBack))
  useLayoutEffect(() => void store.people.load(), [store])
  const { selected, limitText } = store
  const count = selected.length > 0 ? ` (${selected.length})` : ''
  const action = translate(store.isRemoving ? 'IM_select_memeber_Rmove' : 'IM_select_memeber_Done')
  return (
    <>
      <HeaderBar title={store.title} navigation={navigation} />
      <PageContainer avoidKBcover style={styles.page}>
        <SearchField hint={translate('HM_Search')} onValueChange={store.setSearchKey} />
        {selected.length > 0 && (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            style={styles.strip}
            contentContainerStyle={styles.chosen}
          >
            {selected.map((person) => (
              <Touchable
                key={person.imUserName}
                accessibilityLabel={`${translate('IM_Remove')} ${person.imNickName}`}
                onPress={() => store.toggle(person)}
              >
                <Portrait address={person.userAvatarUrl} />
              </Touchable>
            ))}
          </ScrollView>
        )}
        <AlphabetSectionList
          data={store.contacts}
          getTextForDisplay={({ imNickName }) => latin(imNickName)}
          keyExtractor={({ imUserName }) => imUserName}
          renderItem={({ item }) => <ContactCell item={item} isShowCheck onCellClick={store.toggle} />}
          ItemSeparatorComponent={NoLine}
          ListEmptyComponent={<Nothing store={store} />}
        />
        <View style={footStyles.room}>
          <Button
            title={action + count}
            disabled={selected.length === 0}
            style={[footStyles.button, styles.button]}
            child={limitText ? <Text style={styles.limit}>{limitText}</Text> : undefined}
            onPress={store.confirm}
          />
        </View>
      </PageContainer>
      <ConfirmAlertDialog formStore={store} />
    </>
  )
})

const Nothing = observer(function Nothing({ store }: { store: SelectMembersStore }) {
  const nobody = (
    <EmptyView
      icon={images.icon.icon_im_conversation_list_empty}
      text={translate('IM_select_memeber_No_Friends')}
    />
  )
  return (
    <LoadState store={store.people} empty={nobody}>
      {() => (store.searchKey ? <NoResultView /> : nobody)}
    </LoadState>
  )
})

const NoLine = () => <View />

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  strip: { flexGrow: 0, backgroundColor: AppColors.white },
  chosen: {
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.space,
    paddingBottom: AppDimens.space_small,
  },
  button: { flexDirection: 'column', gap: 2 },
  limit: { fontSize: MySize(11), color: AppColors.white },
})
