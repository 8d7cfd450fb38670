/*
 * Lets the user tick items of one service in a sheet and hands the result back as a promise. The
 * sheet draws a list that reads from a choice store, which joins the loaded catalogue with the
 * items chosen before and filters them by the typed text. Ticks change only the store; the caller
 * learns of them when the user goes on with Next. Closing the sheet settles the promise.
 */
import { makeAutoObservable, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { matches } from '@/common/pinyin'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AddButton } from '@/components/buttons/AddButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { EmptyView } from '@/components/page/EmptyView'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { MarineServiceApi } from '../MarineServiceApi'
import type { ServiceItem } from '../orders/records'
import { isSameItem } from './RequestFormServicesStore'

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
    // With observable.ref only the replacement of the array is noticed, not a push into it, so
    // each change below builds a new array. That also leaves the caller's array untouched.
    // autoBind lets load, setText, isChosen and the others be passed on without their object.
    makeAutoObservable(this, { chosen: observable.ref }, { autoBind: true })
  }

  load() {
    return this.offered.load(this.serviceCode)
  }

  private get all(): ServiceItem[] {
    const known = this.offered.data ?? []
    // Chosen items that the catalogue lacks come first, so that names the user added stay visible
    // and can be unticked. Until the catalogue has come, known is empty and everything chosen
    // counts as own.
    const own = this.chosen.filter((item) => !known.some((one) => isSameItem(one, item)))
    return [...own, ...known]
  }

  get rows() {
    return this.all.filter(({ serviceName }) => matches(serviceName, this.text.trim()))
  }

  /** What is typed and is called so nowhere can become an item of its own. */
  get newName() {
    const name = this.text.trim()
    // Compares whole names without regard to case, and against all items rather than the filtered
    // rows. With "Crane" in the list, "crane" gives no new name, while "cran" is offered as one.
    // Blank text gives an empty string in either case.
    const isKnown = this.all.some(({ serviceName }) => serviceName.toLowerCase() === name.toLowerCase())
    return isKnown ? '' : name
  }

  /** In the order of the list. */
  get picked() {
    // Own items thus come before those of the catalogue, whatever the order in which they were
    // ticked.
    return this.all.filter(this.isChosen)
  }

  isChosen(item: ServiceItem) {
    return this.chosen.some((one) => isSameItem(one, item))
  }

  setText(text: string) {
    this.text = text
  }

  toggle(item: ServiceItem) {
    // Compares with isSameItem rather than by reference, since an item chosen earlier and its row
    // in the loaded catalogue are different objects.
    this.chosen = this.isChosen(item)
      ? this.chosen.filter((one) => !isSameItem(one, item))
      : [...this.chosen, item]
  }

  addNew() {
    // newName is worked out from text, so it has to be read before text is emptied. The new item
    // is ticked at once, as it exists only by being in chosen; unticking it removes it from the
    // list as well.
    this.chosen = [{ serviceName: this.newName, isCustom: true, fields: [] }, ...this.chosen]
    this.text = ''
  }

  clear() {
    this.chosen = []
  }
}

interface ItemListProps {
  serviceCode: string
  chosen: readonly ServiceItem[]
  onChoice(items: ServiceItem[]): void
}

const ItemList = observer(function ItemList({ serviceCode, chosen, onChoice }: ItemListProps) {
  // Made once for each opening of the sheet: chosen is only the starting point, and a later change
  // of the prop would not reach the store.
  const [choice] = useState(() => new ItemChoice(serviceCode, chosen))
  // picked also goes to the list as extraData, so that a tick, which may leave rows unchanged,
  // still makes the list draw its check boxes again.
  const { offered, rows, newName, picked, isChosen } = choice
  useRefresh(choice.load, onOpen)
  return (
    <LoadState store={offered}>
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
                onPress: () => onChoice(picked),
              },
            ]}
          />
        </>
      )}
    </LoadState>
  )
})

/** Answers the items that the user ticks, or nothing. */
export const openServiceItems = (serviceCode: string, chosen: readonly ServiceItem[]) =>
  new Promise<ServiceItem[] | undefined>((resolve) => {
    let items: ServiceItem[] | undefined
    openSheet(
      (close) => (
        <ItemList
          serviceCode={serviceCode}
          chosen={chosen}
          onChoice={(picked) => {
            // Has to be set before close(), because the promise is resolved with items in onClose.
            // A sheet closed in another way leaves it undefined, which tells the caller that
            // nothing was decided.
            items = picked
            close()
          }}
        />
      ),
      { title: translate('MS_service_item'), top: MySize(80), onClose: () => resolve(items) },
    )
  })

const styles = StyleSheet.create({
  own: { paddingHorizontal: AppDimens.space_small, paddingBottom: AppDimens.space_min },
  row: {
    minHeight: 48,
    paddingHorizontal: AppDimens.space,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
})
