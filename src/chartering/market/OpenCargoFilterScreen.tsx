/*
 * Edits a draft of the open cargo filter and hands it to an OpenCargoListStore on Done or Clear
 * All. Fields merge their part into the draft through change, while apply replaces the whole
 * draft, stores it and turns the store's switch. The store also searches the ports. It comes with
 * the route, or the screen makes one and lets go of it on closing.
 */
import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openSelection } from '@/components/select/openSelection'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DateRow, OptionRow } from '@/kit/form/rows'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { cargoTypes, type OpenCargoFilterData, OpenCargoListStore } from './OpenCargoListStore'

export interface OpenCargoFilterParams {
  Store?: OpenCargoListStore
}

/**
 * text('Quantity_title') looks up ME_mybusiness_OpenCargoFilter_Quantity_title.
 */
const text = (name: string) => translate(`ME_mybusiness_OpenCargoFilter_${name}`)

/** By what open cargoes are filtered. Their list knows nothing of it until it is confirmed. */
export default observer(function OpenCargoFilterScreen({
  navigation,
  route,
}: ScreenProps<OpenCargoFilterParams | undefined>) {
  const given = route.params?.Store
  // Made in the initializer, so once per screen: the constructor registers with forgetAtSignOut,
  // and a plain call here would do so at every render.
  const [store] = useState(() => given ?? new OpenCargoListStore())
  // The effect is there for its cleanup alone. A store that was given belongs to its opener and
  // must stay registered for the sign-out, so it is not left here.
  useEffect(() => (given ? undefined : store.leave), [given, store])
  // Starts from what was last confirmed. The store keeps this very object by reference, so the
  // draft has to be replaced and never changed in place.
  const [filter, setFilter] = useState<OpenCargoFilterData>(store.filterData)
  const change = (part: OpenCargoFilterData) => setFilter({ ...filter, ...part })
  // Built anew at each render, so a type is found again by its value string and not by identity.
  const types = cargoTypes()

  // The filter must be stored before the switch turns, because whoever loads in answer to the
  // switch sends filterData as it then stands.
  const apply = (data: OpenCargoFilterData) => {
    setFilter(data)
    store.setFilterData(data)
    store.refreshSwitcher()
  }
  const choosePort = async () => {
    const port = await openSelection({
      title: text('SelectionPage_title'),
      textTag: 'name',
      // A search that fails gives an empty list, the same as a name that no port has.
      find: (name) => store.searchPort(name),
    })
    // Leaving the selection without a port keeps the one chosen before.
    if (port) change({ loadingPortName: port.name })
  }
  return (
    <RecordPage
      title={text('commonheader_title')}
      navigation={navigation}
      foot={
        <ActionBar
          actions={[
            { title: translate('ClearAll'), onPress: () => apply({}) },
            {
              title: translate('lang_Done'),
              onPress: () => {
                apply(filter)
                navigation.goBack()
              },
            },
          ]}
        />
      }
    >
      <Section>
        <OptionRow
          label={text('CargoType_title')}
          placeholder={text('CargoType_placeholder')}
          options={types}
          value={filter.cargoType?.value}
          onOption={(chosen) => change({ cargoType: types.find(({ value }) => value === chosen) })}
        />
        <FieldRow
          layout="above"
          frame="line"
          label={text('Quantity_title')}
          placeholder={text('Quantity_placeholder')}
          input={{
            value: filter.quantity ?? '',
            decimals: 2,
            onChangeText: (quantity) => change({ quantity }),
          }}
        />
        <DateRow
          label={text('Laycan_title')}
          placeholder={text('DatePicker_title')}
          date={filter.laycanFrom ? new Date(filter.laycanFrom) : undefined}
          max={dayjs(serverTime()).add(10, 'years').toDate()}
          onDate={(day) => change({ laycanFrom: day.getTime() })}
        />
        <FieldRow
          layout="above"
          frame="line"
          label={text('LoadingPort_title')}
          placeholder={text('SelectionPage_placeholder')}
          value={filter.loadingPortName}
          onPress={() => void choosePort()}
        />
      </Section>
    </RecordPage>
  )
})
