import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TagView } from '@/components/display/TagGroup'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DateRow } from '@/kit/form/rows'
import { FilterSheet } from '@/kit/lists/FilterSheet'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import type { DealFilterStore } from './DealFilterStore'

/** Narrows the own deals by port, type of vessel and laycan. */
export const DealFilterSheet = observer(function DealFilterSheet({
  store,
  onConfirm,
}: {
  store: DealFilterStore
  onConfirm(): void
}) {
  const { from, to } = store
  return (
    <FilterSheet
      visible={store.isOpen}
      onClose={store.close}
      foot={
        <ActionBar
          actions={[
            { title: translate('lang_clearAll'), onPress: store.clear },
            { title: translate('lang_Confirm'), onPress: onConfirm },
          ]}
        />
      }
    >
      {store.ports.length > 0 && <Ports store={store} />}
      <Section padded title={translate('CH_vessel_type')}>
        <View style={styles.chips}>
          {store.vesselTypes.map(({ name, value }) => (
            <TagView
              key={value}
              disabled={false}
              data={{ name, checked: store.chosenTypes.includes(value) }}
              onPress={() => store.toggleType(value)}
            />
          ))}
        </View>
      </Section>
      <Section title={translate('CH_search_open_cargo_laycan')}>
        <DateRow
          label={translate('CH_laycan_from_list_filter')}
          date={from}
          max={to}
          onDate={store.setFrom}
        />
        <DateRow
          label={translate('CH_laycan_to_list_filter')}
          date={to}
          min={from ?? new Date(serverTime())}
          onDate={store.setTo}
        />
      </Section>
    </FilterSheet>
  )
})

const Ports = observer(function Ports({ store }: { store: DealFilterStore }) {
  return (
    <Section padded title={translate('lang_Port')}>
      {store.portGroups.map(({ key, data }) => (
        <View key={key}>
          {key !== '' && <Text style={styles.letter}>{key}</Text>}
          <View style={styles.chips}>
            {data.map(({ portId = '', portName = '' }) => (
              <TagView
                key={portId}
                disabled={false}
                data={{ name: portName, checked: store.chosenPorts.includes(portId) }}
                onPress={() => store.togglePort(portId)}
              />
            ))}
          </View>
        </View>
      ))}
      <FoldLink folds={store.hasMorePorts} isOpen={store.showsAllPorts} toggle={store.toggleAllPorts} />
    </Section>
  )
})

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  letter: { ...textSmallGrey, paddingVertical: AppDimens.space_min },
})
