import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { Section } from '@/kit/page/Section'
import type { VesselPosition } from './VesselPosition'

interface PositionProps {
  position: VesselPosition
}

/** Where a vessel lies that is not alongside: for a card that asks for more about her place. */
export const PositionPair = observer(function PositionPair({ position }: PositionProps) {
  const box = (label: string, value: string, onChangeText: (text: string) => void) => (
    <FieldRow
      layout="above"
      frame="line"
      label={translate(label)}
      placeholder={translate('HM_tool_valuator_form_enter')}
      input={{ value, onChangeText, onBlur: position.part, maxLength: 20, autoCapitalize: 'characters' }}
    />
  )
  return (
    <Pair>
      {box('MS_lat', position.lat, position.setLat)}
      {box('MS_long', position.long, position.setLong)}
    </Pair>
  )
})

export const PositionFields = observer(function PositionFields({ position }: PositionProps) {
  return (
    <Section title={translate('MS_vessel_position')}>
      <PositionPair position={position} />
    </Section>
  )
})
