import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { compareInDays } from '@/common/dates'
import { BottomButton } from '@/components/buttons/BottomButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import type { Port } from '@/components/select/ports'
import { Toast } from '@/core/feedback/Toast'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DateRow, PortRow } from '@/kit/form/rows'
import type { FleetEntry } from './CharteringFleetApi'
import { savePosition } from './FleetVessel'

/** A ship of the fleet, or one that joins it: that has no `id` yet. */
export type PositionedVessel = Partial<FleetEntry> & Pick<FleetEntry, 'vesselId'>

interface OpenPositionFormProps {
  entry: PositionedVessel
  close(): void
}

const portOf = ({ openPortId, openPortName }: PositionedVessel): Partial<Port> | undefined =>
  openPortName ? { id: openPortId, portId: openPortId, name: openPortName, display: openPortName } : undefined

/** A day that has passed says no more when the ship will be free. */
const dateOf = ({ openDate }: PositionedVessel) =>
  openDate && compareInDays(serverTime(), openDate) ? new Date(openDate) : undefined

/** Where and when a ship of the fleet is free, and whether the market may know. */
const OpenPositionForm = observer(function OpenPositionForm({ entry, close }: OpenPositionFormProps) {
  const [date, setDate] = useState(dateOf(entry))
  const [port, setPort] = useState(portOf(entry))
  const [isOpen, setOpen] = useState(Number(entry.availability) === 1)
  const [isAnonymous, setAnonymous] = useState(Number(entry.anonymous) === 1)

  const save = async () => {
    const select = translate('lang_please_select')
    if (!date) return Toast.info(`${select}${translate('CH_opendate')}`)
    if (!port?.name) return Toast.info(`${select}${translate('CH_Open_Port')}`)
    const isSaved = await savePosition({
      id: entry.id,
      vesselId: entry.vesselId,
      availability: isOpen ? 1 : 0,
      anonymous: isAnonymous,
      openDate: date.getTime(),
      openPortId: port.portId,
      openPortName: port.name,
    })
    if (isSaved) close()
  }

  return (
    <View>
      <FieldRow layout="above" frame="line" label={translate('lang_VesselName')} value={entry.vesselName} />
      <DateRow
        required
        label={translate('CH_opendate')}
        date={date}
        min={new Date(serverTime())}
        onDate={setDate}
      />
      <PortRow required label={translate('CH_Open_Port')} port={port} onPort={setPort} />
      <View style={styles.checks}>
        <CheckBox checked={isOpen} label={translate('CH_show_on_market')} onPress={() => setOpen(!isOpen)} />
        <CheckBox
          checked={isAnonymous}
          label={translate('CH_post_anonymous')}
          onPress={() => setAnonymous(!isAnonymous)}
        />
      </View>
      <BottomButton title={translate('lang_Confirm')} onPress={save} />
    </View>
  )
})

export const openPositionForm = (entry: PositionedVessel) =>
  openSheet((close) => <OpenPositionForm entry={entry} close={close} />, {
    title: translate(entry.id ? 'CH_update_vessel' : 'CH_button_create_new_vessel'),
  })

const styles = StyleSheet.create({
  checks: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
})
