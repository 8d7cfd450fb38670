import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { openSheet } from '@/components/overlay/Sheet'
import { NoResultView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { translate } from '@/i18n/translate'
import { tonnage } from '../own/names'
import { type KnownVessel, VesselChoice } from './VesselChoice'

interface VesselRowProps {
  vessel: KnownVessel
  /** What a press does, where it does not only choose her. */
  action?: string
  onPress(): void
}

export const VesselRow = observer(function VesselRow({
  vessel: { name, imo, flag, type, dwt, built },
  action,
  onPress,
}: VesselRowProps) {
  const facts = [type, tonnage(dwt), built, imo && `IMO ${imo}`].filter(Boolean)
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <CountryFlag code={flag} size={24} keepSpace />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={textSmallGrey}>{facts.join(' · ') || EMPTY_PLACEHOLDER}</Text>
      </View>
      {action && <Text style={styles.action}>{action}</Text>}
    </Touchable>
  )
})

const Vessels = observer(function Vessels({ onChoice }: { onChoice(vessel: KnownVessel): void }) {
  const [choice] = useState(() => new VesselChoice())
  const { keyword, isSearch, shown } = choice
  const take = async (vessel: KnownVessel) => {
    const taken = await choice.take(vessel)
    if (taken) onChoice(taken)
  }
  return (
    <View style={styles.page}>
      <SearchInputBar
        value={keyword}
        hint={translate('CH_input_vessel_name_placeholder')}
        searchDelay={300}
        onValueChange={(text) => void choice.search(text)}
      />
      <LoadState store={shown}>
        {(vessels) => (
          <List
            data={vessels}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => <VesselRow vessel={item} onPress={() => void take(item)} />}
            empty={isSearch ? <NoResultView /> : undefined}
          />
        )}
      </LoadState>
    </View>
  )
})

/** Answers the vessel that the user chooses, with her number, or nothing. */
export const chooseVessel = () =>
  new Promise<KnownVessel | undefined>((resolve) => {
    let chosen: KnownVessel | undefined
    openSheet(
      (close) => (
        <Vessels
          onChoice={(vessel) => {
            chosen = vessel
            close()
          }}
        />
      ),
      { title: translate('lang_select_vessel'), top: MySize(80), onClose: () => resolve(chosen) },
    )
  })

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: MySize(56),
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  action: { ...textNormalBlack, color: AppColors.baseColor },
})
