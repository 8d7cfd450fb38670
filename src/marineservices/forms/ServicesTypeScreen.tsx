import { makeAutoObservable, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { matches } from '@/common/pinyin'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AddButton } from '@/components/buttons/AddButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { List } from '@/components/lists/List'
import { ListFailedFooter } from '@/components/lists/ListLoadingFooter'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { EmptyView } from '@/components/page/EmptyView'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { MarineServiceApi } from '../MarineServiceApi'
import type { ServiceItem } from '../orders/records'
import { asChosen, isSameItem } from './RequestFormServicesStore'

interface ListedItem {
  label: string
  sortIndex: number
  data: ServiceItem
}

export interface ServicesTypeParams {
  serviceCode: string
  /** What is chosen already. */
  selectedList?: readonly ServiceItem[]
  /** Takes what is chosen then, and all that the server offers. */
  callback?(items: ServiceItem[], all: ListedItem[]): void
}

/** Which items of a service are wanted: those of the catalogue, and others that the user names. */
class ItemChoice {
  readonly offered = new Loaded(MarineServiceApi.getServices)
  chosen: readonly ServiceItem[]
  text = ''

  constructor(
    private serviceCode: string,
    chosen: readonly ServiceItem[],
  ) {
    this.chosen = chosen
    makeAutoObservable(this, { chosen: observable.ref }, { autoBind: true })
  }

  async load() {
    const { offered, chosen, serviceCode } = this
    await offered.load(serviceCode)
    // Without anything chosen, the whole page says so.
    if (offered.isError && chosen.length) Toast.fail(offered.errorMessage)
  }

  private get all(): ServiceItem[] {
    const known = this.offered.data ?? []
    const own = this.chosen.filter((item) => !known.some((one) => isSameItem(one, item)))
    return [...own, ...known]
  }

  get rows() {
    return this.all.filter(({ serviceName }) => matches(serviceName, this.text.trim()))
  }

  /** What is typed and is called so nowhere can become an item of its own. */
  get newName() {
    const name = this.text.trim()
    const isKnown = this.all.some(({ serviceName }) => serviceName.toLowerCase() === name.toLowerCase())
    return isKnown ? '' : name
  }

  /** In the order of the list. */
  get picked() {
    return this.all.filter(this.isChosen)
  }

  /** What the server offers, by its place. */
  get listed(): ListedItem[] {
    const items = this.offered.data ?? []
    return items.map((data, sortIndex) => ({ label: data.serviceName, sortIndex, data }))
  }

  isChosen(item: ServiceItem) {
    return this.chosen.some((one) => isSameItem(one, item))
  }

  setText(text: string) {
    this.text = text
  }

  toggle(item: ServiceItem) {
    this.chosen = this.isChosen(item)
      ? this.chosen.filter((one) => !isSameItem(one, item))
      : [...this.chosen, item]
  }

  addNew() {
    this.chosen = [{ serviceName: this.newName, isCustom: true, fields: [] }, ...this.chosen]
    this.text = ''
  }

  clear() {
    this.chosen = []
  }
}

/** What there is to choose of a service. Whoever has opened it gets what is ticked. */
export default observer(function ServicesTypeScreen({ navigation, route }: ScreenProps<ServicesTypeParams>) {
  const { serviceCode, selectedList = [], callback } = route.params
  const [choice] = useState(() => new ItemChoice(serviceCode, selectedList))
  const { offered, rows, newName, picked, isChosen } = choice
  useRefresh(choice.load, onOpen)
  const handOver = () => {
    callback?.(picked.map(asChosen), choice.listed)
    navigation.goBack()
  }
  return (
    <>
      <HeaderBar title={translate('MS_service_item')} navigation={navigation} />
      <PageContainer>
        {/* What was chosen before can do without the catalogue. */}
        <LoadState store={offered} blank={selectedList.length ? [] : undefined}>
          {() => (
            <>
              <SearchInputBar
                hint={translate('PA_input_service_name')}
                value={choice.text}
                onValueChange={choice.setText}
              />
              {newName ? (
                <View style={styles.own}>
                  <AddButton title={`${translate('lang_Add')} “${newName}”`} onPress={choice.addNew} />
                </View>
              ) : null}
              <List
                data={rows}
                extraData={picked}
                footer={offered.isError ? <ListFailedFooter onPress={() => void choice.load()} /> : undefined}
                keyExtractor={({ id, serviceName }) => id ?? serviceName}
                keyboardShouldPersistTaps="handled"
                renderItem={({ item }) => (
                  <CheckBox
                    checked={isChosen(item)}
                    label={item.serviceName}
                    onPress={() => choice.toggle(item)}
                    style={styles.row}
                  />
                )}
                empty={newName ? undefined : <EmptyView title={translate('lang_text_noresult')} />}
              />
              <ActionBar
                actions={[
                  { title: translate('ClearAll'), disabled: !picked.length, onPress: choice.clear },
                  {
                    title: [translate('lang_Next'), picked.length && `(${picked.length})`]
                      .filter(Boolean)
                      .join(' '),
                    disabled: !picked.length,
                    onPress: handOver,
                  },
                ]}
              />
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  own: { paddingHorizontal: AppDimens.space_small, paddingBottom: AppDimens.space_min },
  row: {
    minHeight: 48,
    paddingHorizontal: AppDimens.space,
    backgroundColor: AppColors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
})
