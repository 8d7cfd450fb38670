/*
 * Lets a user pick the cargo of a voyage form, in a dialog that opens with the cargoes used
 * before. There are two ways back into the store: a name that was found sets just the name and its
 * id, while an earlier cargo is handed over whole through `onCargoSelect`. The history is loaded
 * anew whenever its list is mounted, and is kept in that list's own state. The field itself only
 * shows the name the store holds.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { DISPLAY_DATE_V4, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { Port } from '@/core/api/ports'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { CargoNameHint, openCargoName } from '../common/openCargoName'
import { RouteLine } from '../common/RouteLine'
import type { CargoFormProps } from './CargoFormFields'
import { clearCargoHistory, loadCargoHistory, type PastCargo } from './cargoHistory'

/**
 * Renames the parts of a port to those `RouteLine` is given. A cargo without a port gets the empty
 * default, so both parts are undefined and nothing throws.
 */
const placeOf = ({ display, countryCode }: Partial<Port> = {}) => ({
  portName: display,
  countryCode2d: countryCode,
})

const PastCargoCard = observer(function PastCargoCard({
  cargo,
  onPress,
}: {
  cargo: PastCargo
  onPress(): void
}) {
  // The order is kept, so the text reads from the first day to the last.
  const dates = [cargo.laycanFrom, cargo.laycanTo].map((date) => format(date, DISPLAY_DATE_V4))
  return (
    <Touchable style={styles.card} onPress={onPress}>
      <Text style={cardTitle}>{cargo.cargoName || EMPTY_PLACEHOLDER}</Text>
      <RouteLine from={placeOf(cargo.loadingPort)} to={placeOf(cargo.dischargingPort)} />
      <Text style={textSmallGrey}>
        {labelled(translate('CH_search_open_cargo_laycan'), dates.join(' - '))}
      </Text>
    </Touchable>
  )
})

/** The latest cargoes of this user. One that is chosen fills the form. */
const PastCargoes = observer(function PastCargoes({ onChoice }: { onChoice(cargo: PastCargo): void }) {
  // Undefined until the history has been read, which differs from an empty list: the first shows a
  // blank view, the second the hint.
  const [cargoes, setCargoes] = useState<PastCargo[]>()
  // Runs once for each mounting. Of each entry only its `data` is kept.
  useEffect(() => {
    void loadCargoHistory().then((entries) => setCargoes(entries.map(({ data }) => data)))
  }, [])
  // The list is emptied at once, which brings up the hint, and the stored history is cleared
  // without being waited for.
  const clear = () => {
    setCargoes([])
    void clearCargoHistory()
  }
  // Without this blank view the hint would flash up before a history that is still loading.
  if (!cargoes) return <View />
  if (cargoes.length === 0) return <CargoNameHint />
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.cards}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {translate('CH_latest_cargos_used')}
        </Text>
        <ImageButton
          icon={images.icon.delete}
          accessibilityLabel={translate('lang_delete')}
          onPress={clear}
        />
      </View>
      {cargoes.map((cargo) => (
        <PastCargoCard
          key={[cargo.cargoName, cargo.loadingPort?.portId, cargo.dischargingPort?.portId].join()}
          cargo={cargo}
          onPress={() => onChoice(cargo)}
        />
      ))}
    </ScrollView>
  )
})

/** Found by its name, or taken from an earlier cargo with all that was said about that one. */
export const CargoNameField = observer(function CargoNameField({ store }: CargoFormProps) {
  // Read from `vcPostForm`, so this field belongs to the voyage form, although the name is written
  // through the common `store.set`.
  const { cargoName } = store.vcPostForm
  const label = translate('CH_addcargo_details_cargoname')
  // The dialog is given the present name and the vessel type of the store, and its result is
  // awaited. An earlier cargo does not take that way: it reaches the store from within `start`.
  const choose = async () => {
    const chosen = await openCargoName({
      title: label,
      sector: store.selectedVesselType,
      name: cargoName,
      start: (close) => (
        <PastCargoes
          onChoice={(cargo) => {
            // The form is filled before the dialog is told to close.
            store.onCargoSelect(cargo)
            close()
          }}
        />
      ),
    })
    // Name and id are set together, so that the id of a former choice cannot stay beside a new
    // name. Without a result the form is left as it was.
    if (chosen) store.set({ cargoName: chosen.cargoName, cargoNameId: chosen.id })
  }
  return (
    <Spot at="cargoName">
      <FieldRow
        required
        layout="above"
        frame="line"
        label={label}
        placeholder={translate('CH_Select')}
        value={cargoName}
        onPress={() => void choose()}
      />
    </Spot>
  )
})

const styles = StyleSheet.create({
  cards: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  title: { ...textSmallGrey, flex: 1 },
  card: {
    gap: AppDimens.space_min,
    padding: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.background,
  },
})
