import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { latitudeOf } from '@/vessels'
import { getShipType } from '../common/shipTypes'
import { type ChosenVessel, VesselChoice } from './VesselChoice'

interface RowProps {
  vessel: ChosenVessel
  isSelected: boolean
  onPress(): void
}

const VesselRow = ({ vessel, isSelected, onPress }: RowProps) => {
  const { shipType, imo, lat } = vessel
  const notes = [getShipType(shipType), imo && `IMO ${imo}`, lat !== undefined && latitudeOf(lat)]
    .filter(Boolean)
    .join(' · ')
  return (
    <Touchable accessibilityRole="radio" aria-checked={isSelected} style={styles.row} onPress={onPress}>
      <CountryFlag code={vessel.vesselFlagCode2d} size={24} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[textNormalBlack, isSelected && styles.selected]}>
          {vessel.vesselName}
        </Text>
        {notes ? (
          <Text numberOfLines={1} style={textSmallGrey}>
            {notes}
          </Text>
        ) : null}
      </View>
      {isSelected && <Picture source={images.icon.icon_bunker_check} size={18} />}
    </Touchable>
  )
}

const Title = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {text}
  </Text>
)

interface VesselPickerProps {
  selectedId?: string
  onChoice(vessel: ChosenVessel): void
}

/** A vessel by its name, one that was chosen before, or one of the own that are on the market. */
export const VesselPicker = observer(function VesselPicker({ selectedId, onChoice }: VesselPickerProps) {
  const [{ search, recent, fleet, load }] = useState(() => new VesselChoice())
  useRefresh(load, onOpen)
  const choose = (vessel: ChosenVessel) => {
    void recent.remember(vessel)
    onChoice(vessel)
  }
  const draw = (vessel: ChosenVessel) => (
    <VesselRow
      key={vessel.vesselId}
      vessel={vessel}
      isSelected={vessel.vesselId === selectedId}
      onPress={() => choose(vessel)}
    />
  )
  const before = (
    <>
      {recent.list.length > 0 && <Title text={translate('lang_History')} />}
      {recent.list.map(draw)}
      {fleet.list.length > 0 && <Title text={translate('CH_common_openves')} />}
    </>
  )
  return (
    <View style={styles.page}>
      <SearchInputBar
        hint={translate('CH_input_vessel_name_placeholder')}
        searchDelay={300}
        onValueChange={search.search}
      />
      {search.keyword ? (
        <PagesList
          key="found"
          pages={search.results}
          refreshable={false}
          keyboardShouldPersistTaps="handled"
          renderItem={draw}
        />
      ) : (
        <PagesList
          key="own"
          pages={fleet}
          refreshable={false}
          keyboardShouldPersistTaps="handled"
          renderItem={draw}
          ListHeaderComponent={before}
          // The search is there for whoever has no vessel on the market.
          ListEmptyComponent={<View />}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { ...cardTitle, paddingHorizontal: AppDimens.margin, paddingTop: AppDimens.space_small },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_least,
    minHeight: MySize(56),
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  selected: { color: AppColors.baseColor, fontWeight: AppDimens.weight_600 },
})
