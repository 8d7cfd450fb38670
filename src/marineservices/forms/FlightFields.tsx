import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { translate } from '@/i18n/translate'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { placeKinds } from './choices'
import type { Flight } from './Flight'

interface EndProps {
  at: string
  label: string
  kind: string
  onKind(kind: string): void
  place: string
  onPlace(place: string): void
}

const FlightEnd = observer(function FlightEnd({ at, label, kind, onKind, place, onPlace }: EndProps) {
  return (
    <Section>
      <OptionRow required label={label} options={placeKinds.options()} value={kind} onOption={onKind} />
      <Spot at={at}>
        <FieldRow
          layout="above"
          frame="line"
          required
          label={translate('lang_Location')}
          placeholder={translate('MS_input_placeholder')}
          input={{
            value: place,
            onChangeText: onPlace,
            multiline: true,
            maxLength: 150,
            accessibilityLabel: `${label}, ${translate('lang_Location')}`,
          }}
        />
      </Spot>
    </Section>
  )
})

/** From where, and to where. */
export const FlightFields = observer(function FlightFields({ flight }: { flight: Flight }) {
  return (
    <>
      <FlightEnd
        at="departFrom"
        label={translate('MS_depart_from')}
        kind={flight.departFromType}
        onKind={flight.setDepartFromType}
        place={flight.departFrom}
        onPlace={flight.setDepartFrom}
      />
      <FlightEnd
        at="destinationTo"
        label={translate('MS_destination_to')}
        kind={flight.destinationToType}
        onKind={flight.setDestinationToType}
        place={flight.destinationTo}
        onPlace={flight.setDestinationTo}
      />
    </>
  )
})
