/*
 * Shows the position form as a page for a ship of the fleet, or for one that joins it. For the
 * first, opening reads the entry by the ship's id; for the other, the user chooses the ship in the
 * name row. A saved position leads back to the page before.
 */
import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { ConfirmPosition, PositionRows, positionTitle } from './OpenPositionForm'
import { PositionForm, type PositionIntent } from './PositionForm'

export interface UpdateVesselParams {
  intent?: PositionIntent
  /** A ship of the fleet, unless another one is to join it. */
  item?: { vesselId: string }
}

/** The form of the open position as a page. */
export default observer(function UpdateVesselScreen({
  navigation,
  route,
}: ScreenProps<UpdateVesselParams | undefined>) {
  const { intent = 'UPDATE_VESSEL', item } = route.params ?? {}
  const form = useWritten(() => new PositionForm(intent))
  const isNew = intent === 'CREATE_NEW_VESSEL'
  // The form is made without a ship, so its own `load` would find no `id` and read nothing. The
  // entry is therefore loaded directly.
  useRefresh(() => (isNew ? undefined : form.entry.load(item?.vesselId ?? '')), onOpen)
  return (
    <RecordPage
      title={positionTitle(intent)}
      navigation={navigation}
      store={isNew ? undefined : form.entry}
      foot={<ConfirmPosition form={form} onSaved={() => navigation.goBack()} />}
    >
      <Section>
        <PositionRows form={form} choosesVessel={isNew} />
      </Section>
    </RecordPage>
  )
})
