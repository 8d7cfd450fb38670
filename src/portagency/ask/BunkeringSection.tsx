/*
 * Shows the bunkers of a form as rows with a quantity each, and below them the two parties, which
 * can also be shown without the rows. It keeps no values itself: the fields read the observable
 * form and write back through its methods, and `observer` redraws them. Spots carry the names that
 * the form's faults use, `bunker` with the grade or the name of the field, so these names have to
 * change in both places together.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'
import { BunkerGrade } from '@/components/prices/grades'
import { useChosen } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { BunkeringOperationsForm } from './BunkeringOperationsForm'

/**
 * `as const` keeps the field and setter names literal, which lets `form[field]` and `form[change]`
 * type-check.
 */
const PARTIES = [
  { field: 'bunkerSupplier', title: 'PA_bunker_supplier', change: 'setBunkerSupplier' },
  { field: 'bunkerSurveyor', title: 'PA_bunker_surveyor', change: 'setBunkerSurveyor' },
] as const

interface BunkeringProps {
  form: BunkeringOperationsForm
}

/** Whom the agency lets on board. Each is a `Spot` of its name. */
export const BunkerParties = observer(function BunkerParties({
  form,
  required,
}: BunkeringProps & { required?: boolean }) {
  // `form[change]` is handed over without its object, which works because the form binds its
  // methods with `autoBind`.
  return PARTIES.map(({ field, title, change }) => (
    <Spot key={field} at={field}>
      <FieldRow
        required={required}
        layout="above"
        frame="line"
        label={translate(title)}
        placeholder={translate('HM_tool_valuator_form_enter')}
        input={{ value: form[field], maxLength: 100, onChangeText: form[change] }}
      />
    </Spot>
  ))
})

/** Which bunkers the vessel takes, as far as that is known. */
export const BunkeringSection = observer(function BunkeringSection({ form }: BunkeringProps) {
  const { bunkers } = form
  const notePress = useChosen(bunkers.length)
  // A grade that has a row is not offered again, so choosing here gives no second row of it and
  // the spot names stay distinct. With no grade left, `onAdd` is undefined.
  const left = Object.values(BunkerGrade).filter((grade) => bunkers.every((one) => one.bunkerType !== grade))
  const add = async () => {
    notePress()
    const options = [...left, translate('lang_Cancelled')]
    // Cancel sits right behind the grades: with two left its index is 2, and `left[2]` is
    // undefined. A missing answer becomes -1, which finds nothing either, so no row is added.
    const chosen = left[(await openChoice({ options, cancel: left.length })) ?? -1]
    if (chosen) form.add(chosen)
  }
  return (
    <Section title={translate('PA_bunkering_operations')}>
      <LineRows
        lines={bunkers}
        addText={translate('PA_add_bunkers')}
        onAdd={left.length > 0 ? () => void add() : undefined}
      >
        {(bunker) => (
          <Spot at={`bunker ${bunker.bunkerType}`}>
            <View style={styles.line}>
              <FieldRow
                layout="beside"
                label={`${bunker.bunkerType} (MT)`}
                placeholder="0"
                style={styles.quantity}
                input={{
                  value: bunker.quantity,
                  decimals: 2,
                  maxLength: 9,
                  onChangeText: (quantity) => form.setQuantity(bunker, quantity),
                }}
              />
              <ImageButton
                accessibilityLabel={`${translate('lang_delete')} ${bunker.bunkerType}`}
                icon={images.icon.icon_delete}
                style={styles.delete}
                onPress={() => form.remove(bunker)}
              />
            </View>
          </Spot>
        )}
      </LineRows>
      <BunkerParties form={form} />
    </Section>
  )
})

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  quantity: { flex: 1 },
  delete: { marginRight: AppDimens.margin },
})
