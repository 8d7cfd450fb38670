/*
 * Lets the user search, tick and confirm services. A `HusbandryChoice` holds the keyword and the
 * ticks; the search bar, boxes and buttons change it, and the list redraws from its `found`. The
 * parent hears nothing until confirming, when `onChoice` gets the whole choice, including ticked
 * services that the search hides at that moment.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AddButton } from '@/components/buttons/AddButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { List } from '@/components/lists/List'
import { AppDimens } from '@/components/look/AppDimens'
import { LoadState } from '@/components/page/LoadState'
import { Toast } from '@/core/feedback/Toast'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { HusbandryService } from '../records'
import { HusbandryChoice } from './HusbandryChoice'
import { nameOf } from './husbandry'

interface HusbandryListProps {
  chosen: readonly HusbandryService[]
  /**
   * Called on confirming with at least one service, so never with an empty list.
   */
  onChoice(services: readonly HusbandryService[]): void
}

/** The services ashore, to be ticked. */
export const HusbandryList = observer(function HusbandryList({ chosen, onChoice }: HusbandryListProps) {
  // The initialiser runs on the first render only: `chosen` is the starting selection, and later
  // changes of that prop have no effect.
  const [choice] = useState(() => new HusbandryChoice(chosen))
  const { offered, found, newName } = choice
  // Clearing all and then confirming does not hand over an empty choice; it shows a message and
  // the list stays open.
  const confirm = () =>
    choice.chosen.length > 0
      ? onChoice(choice.chosen)
      : Toast.info(translate('PA_Please_select_on_the_service'))
  // A typed name can be added only when the offered services are not loading, since until then it
  // could match one still to come. The ticks are no part of `data`, so they are passed as
  // `extraData` for the rows to follow them.
  return (
    <>
      <SearchInputBar
        value={choice.keyword}
        hint={translate('PA_input_service_name')}
        onValueChange={choice.type}
      />
      {newName !== '' && !offered.isLoading && (
        <View style={styles.own}>
          <AddButton title={labelled(translate('PA_Add_More_Service'), newName)} onPress={choice.addOwn} />
        </View>
      )}
      <LoadState store={offered}>
        {() => (
          <List
            data={found}
            extraData={choice.chosen}
            keyExtractor={(service) => service.serviceId || service.serviceName}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => (
              <CheckBox
                checked={choice.isChosen(item)}
                label={nameOf(item)}
                style={styles.row}
                onPress={() => choice.toggle(item)}
              />
            )}
          />
        )}
      </LoadState>
      <ActionBar
        actions={[
          { title: translate('lang_clearAll'), onPress: choice.clear },
          { title: `${translate('lang_Confirm')} (${choice.chosen.length})`, onPress: confirm },
        ]}
      />
    </>
  )
})

const styles = StyleSheet.create({
  own: { paddingHorizontal: AppDimens.space_small, paddingBottom: AppDimens.space_min },
  row: { paddingHorizontal: AppDimens.space, minHeight: 48 },
})
