import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { compareInDays } from '@/common/dates'
import { valuesOf } from '@/common/said'
import { BottomButton } from '@/components/buttons/BottomButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { Loaded } from '@/components/page/Loaded'
import { type Port, PortApi } from '@/core/api/ports'
import type { FleetVesselRow } from '@/core/api/vessels'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { DateRow, PortRow } from '@/kit/form/rows'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { asRead } from '@/kit/sending/asRead'
import { CharteringFleetApi } from './CharteringFleetApi'
import { savePosition } from './FleetVessel'

/** A ship of the fleet, or one that joins it: that has no `id` yet. */
export type PositionedVessel = Partial<FleetVesselRow> & Pick<FleetVesselRow, 'vesselId'>

interface OpenPositionFormProps {
  entry: PositionedVessel
  close(): void
}

const portOf = ({ openPortId, openPortName }: PositionedVessel): Partial<Port> | undefined =>
  openPortName ? { id: openPortId, portId: openPortId, name: openPortName, display: openPortName } : undefined

/** A day that has passed says no more when the ship will be free. */
const dateOf = ({ openDate }: PositionedVessel) =>
  openDate && compareInDays(serverTime(), openDate) ? new Date(openDate) : undefined

const positionOf = (entry: PositionedVessel) => ({
  date: dateOf(entry),
  port: portOf(entry),
  isOpen: Number(entry.availability) === 1,
  isAnonymous: Number(entry.anonymous) === 1,
})
const POSITION = ['openDate', 'openPortId', 'openPortName', 'availability', 'anonymous'] as const
type Position = ReturnType<typeof positionOf>

/** The search for ports knows none of that name any more: another one has to be chosen. */
async function hasGone(name: string) {
  const { data, ...answer } = await PortApi.getCommonSearchPorts({ name, page: { size: 10, current: 1 } })
  return isDone(answer) && data?.list?.length === 0
}

/** Where and when a ship of the fleet is free, and whether the market may know. */
const OpenPositionForm = observer(function OpenPositionForm({ entry, close }: OpenPositionFormProps) {
  const [page] = useState(() => new Loaded(CharteringFleetApi.getFleetDetails))
  useRefresh(() => entry.id && page.load(entry.vesselId, currentUser.userInformation.companyId), onOpen)
  const [typed, setTyped] = useState<Partial<Position>>({})
  // Lists may be old, and a colleague may have changed it: what is not touched here is as it stands now.
  const known = positionOf(page.data ?? entry)
  const portName = known.port?.name
  const [goneName, setGoneName] = useState<string>()
  useEffect(() => {
    if (portName) void hasGone(portName).then((isGone) => isGone && setGoneName(portName))
  }, [portName])
  const { date, port, isOpen, isAnonymous } = {
    ...known,
    ...(goneName === portName && { port: undefined }),
    ...typed,
  }
  const type = (change: Partial<Position>) => setTyped((before) => ({ ...before, ...change }))

  const save = async () => {
    const select = translate('lang_please_select')
    if (!date) return Toast.info(`${select}${translate('CH_opendate')}`)
    if (!port?.name) return Toast.info(`${select}${translate('CH_Open_Port')}`)
    const position = {
      id: entry.id,
      vesselId: entry.vesselId,
      availability: isOpen ? 1 : 0,
      anonymous: isAnonymous,
      openDate: date.getTime(),
      openPortId: port.portId,
      openPortName: port.name,
    } as const
    const answers = asRead(page, (read) => read && valuesOf(read, POSITION), {
      sent: () => valuesOf({ ...position, anonymous: isAnonymous ? 1 : 0 }, POSITION),
    })
    const isSaved = await savePosition(position, { answers })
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
        onDate={(day) => type({ date: day })}
      />
      <PortRow
        required
        label={translate('CH_Open_Port')}
        port={port}
        onPort={(chosen) => type({ port: chosen })}
      />
      <View style={styles.checks}>
        <CheckBox
          checked={isOpen}
          label={translate('CH_show_on_market')}
          onPress={() => type({ isOpen: !isOpen })}
        />
        <CheckBox
          checked={isAnonymous}
          label={translate('CH_post_anonymous')}
          onPress={() => type({ isAnonymous: !isAnonymous })}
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
