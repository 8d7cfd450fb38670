/*
 * Edits the list of ports in a price comparison, inside a sheet. The PortComparisonStore comes
 * from the caller and owns the ports: adding and deleting go through it, and the rows are drawn
 * again from its series.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { openSheet } from '@/components/overlay/Sheet'
import { STORAGE_KEY_TOOLS_HISTORICAL_PORTS } from '@/components/select/CommonSelectPortStore'
import { openPortPicker, PopularPortTypeBunker } from '@/components/select/PortPickerModal'
import { translate } from '@/i18n/translate'
import type { PortComparisonStore } from './PortComparisonStore'

/**
 * The name comes from the series and the flag from the selected ports at the same index, so both
 * lists must keep the same order. A series without its port merely has no flag.
 */
const ComparedPorts = observer(function ComparedPorts({ store }: { store: PortComparisonStore }) {
  const add = async () => {
    const port = await openPortPicker({
      type: PopularPortTypeBunker,
      historyKey: STORAGE_KEY_TOOLS_HISTORICAL_PORTS,
    })
    // Nothing is added when the picker closes without a port.
    if (port) void store.onAddPort(port)
  }
  return (
    <ScrollView alwaysBounceVertical={false}>
      {store.series.map(({ key, name }, index) => (
        <FieldRow
          key={key}
          frame="line"
          flag={store.selectedPorts[index]?.countryCode}
          value={name}
          end={
            <ImageButton
              icon={images.icon.icon_delete}
              accessibilityLabel={`${translate('TL_Delete')} ${name}`}
              onPress={() => store.onDeletePort(key)}
            />
          }
        />
      ))}
      <View style={styles.foot}>
        <AddButton title={translate('lang_add_port')} onPress={() => void add()} />
      </View>
    </ScrollView>
  )
})

/**
 * The sheet gets the store and not a copy of its ports, so the rows change while it is open.
 */
export const openComparedPorts = (store: PortComparisonStore) =>
  openSheet(() => <ComparedPorts store={store} />, { title: translate('TL_Edit_Port') })

const styles = StyleSheet.create({ foot: { padding: AppDimens.margin } })
