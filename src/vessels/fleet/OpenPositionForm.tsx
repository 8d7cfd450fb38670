/*
 * Draws the fields of a `PositionForm` and the button that saves them, in parts that a sheet and a
 * page share. The rows keep no values themselves: they show the form's merged position and pass
 * each change to `type`. The button calls `save`, and only a true answer leads on to `onSaved`.
 * For the sheet, a form is made on opening, loaded once it is open, and closed by that answer.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { NavigationService } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DateRow, PortRow } from '@/kit/form/rows'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { type PositionedVessel, PositionForm, type PositionIntent } from './PositionForm'

const TITLES: Record<PositionIntent, string> = {
  UPDATE_VESSEL: 'CH_update_vessel',
  OPEN_VESSEL: 'CH_button_open_vessel',
  CREATE_NEW_VESSEL: 'CH_button_create_new_vessel',
}

/** A link may name another intent. */
export const positionTitle = (intent: PositionIntent) => translate(TITLES[intent] ?? TITLES.UPDATE_VESSEL)

interface PositionRowsProps {
  form: PositionForm
  /**
   * Makes the name a required row that opens the list of ships. Without it the name is only shown.
   */
  choosesVessel?: boolean
}

export const PositionRows = observer(function PositionRows({ form, choosesVessel }: PositionRowsProps) {
  // `type` works without its object because the form binds its methods.
  const { vessel, position, type } = form
  // What was typed lies over what was read, so a row nobody has touched follows a later reading of
  // the entry.
  const { date, port, isOpen, isAnonymous } = position
  const choose = () =>
    NavigationService.navigate('MapVesselListScreen', {
      selectedVessel: vessel,
      // The form first looks up whether the ship is in the fleet already. Until that is answered,
      // and when it fails, the form keeps the ship it had.
      onVesselSelect: (chosen) => void form.setVessel(chosen),
    })
  return (
    <View>
      <FieldRow
        layout="above"
        frame="line"
        label={translate('lang_VesselName')}
        value={vessel?.vesselName}
        {...(choosesVessel && { required: true, placeholder: translate('CH_Select'), onPress: choose })}
      />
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
    </View>
  )
})

interface ConfirmPositionProps {
  form: PositionForm
  onSaved(): void
}

export const ConfirmPosition = observer(function ConfirmPosition({ form, onSaved }: ConfirmPositionProps) {
  const save = async () => {
    // A missing field or a position that was not taken gives no true answer, so the form stays
    // open with what was typed.
    if (await form.save()) onSaved()
  }
  // The check can still take the port out of the position, when the search no longer knows its
  // name. Saving waits for it.
  return <BottomButton title={translate('lang_Confirm')} disabled={form.isCheckingPort} onPress={save} />
})

interface PositionSheetProps {
  entry: PositionedVessel
  intent: PositionIntent
  close(): void
}

function PositionSheet({ entry, intent, close }: PositionSheetProps) {
  // The initialiser runs once for each opening, so drawing again keeps the same form and what was
  // typed.
  const [form] = useState(() => new PositionForm(intent, entry))
  useRefresh(form.load, onOpen)
  return (
    <View>
      <PositionRows form={form} />
      <ConfirmPosition form={form} onSaved={close} />
    </View>
  )
}

/** For a ship that is known. One without an `id` joins the fleet. */
export const openPositionForm = (
  entry: PositionedVessel,
  intent: PositionIntent = entry.id ? 'UPDATE_VESSEL' : 'CREATE_NEW_VESSEL',
) =>
  openSheet((close) => <PositionSheet entry={entry} intent={intent} close={close} />, {
    title: positionTitle(intent),
  })

const styles = StyleSheet.create({
  checks: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
})
