/*
 * Lets an owner pick a ship type, a nationality and a package, or an own crew, and goes on to the
 * screen where that crew is edited. `ManningChoice` holds the choice and loads the packages again
 * whenever the type or the nationality changes. The button asks it for the result through `take`,
 * and the answer becomes the params of the next screen.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { LoadState } from '@/components/page/LoadState'
import { Room } from '@/components/page/Room'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import type { ManningParams } from '../../routes'
import { CrewManningApi } from '../CrewManningApi'
import { CrewTexts } from '../CrewTexts'
import { amountText } from '../crew/amounts'
import { nameOf } from '../crew/nationality'
import { openNationalityPicker } from '../crew/openNationalityPicker'
import { ManningChoice } from './ManningChoice'
import { LINE, PackageRow, usePackageHeight } from './PackageRow'
import { VesselTypes } from './VesselTypes'

/** An owner chooses a whole crew: for what ship, of what nationality, at what cost. */
export default observer(function CrewManningScreen({
  navigation,
  route,
}: ScreenProps<ManningParams | undefined>) {
  // `||` lets an empty type fall back to the default as well. The store is made once, so params
  // that change later have no effect on it.
  const [choice] = useState(() => new ManningChoice(route.params?.seletetvesselType || 'CONTAINER'))
  const { nationality, vesselType, chosen, isCustomized } = choice
  const packageHeight = usePackageHeight()
  useRefresh(CrewTexts.load, onOpen, onReconnect)
  // Needed for the first packages, as the constructor of the choice loads none. Later loads come
  // from its setters, and from `take` where the packages are still absent.
  useRefresh(choice.load, onOpen)

  const chooseNationality = async () => {
    const picked = await openNationalityPicker({
      title: translate('Crew_Manning_Select_Nationalities'),
      load: CrewManningApi.manningPacketCountryList,
      selectedId: nationality.id,
    })
    // A dismissed sheet answers undefined and leaves all as it was. A new nationality keeps the
    // chosen size, which counts again if its packages have that size; a new ship type clears it.
    if (picked) choice.setNationality(picked)
  }
  const goOn = async () => {
    // May wait for the packages, unless the owner puts the crew together, which needs none. It
    // answers undefined where they fail to come, or where no package is chosen; in the latter case
    // it shows a toast itself.
    const crew = await choice.take()
    // The packages may come after the user has left. A form for another ship may be open below, half written.
    if (crew && navigation.isFocused()) navigation.push('CrewManningCustomizeScreen', crew)
  }
  // The room for the packages is three rows and the two gaps between them: with rows of 60 and
  // gaps of 10, 3 × 60 + 2 × 10 = 200. The row for an own crew stands outside `LoadState`, so it
  // can be chosen while the packages load or after they failed. A tap passes the size, not the
  // packet id, because `chosen` is looked up by size and so can carry over to another nationality.
  return (
    <RecordPage
      title={translate('Crew_Manning_Page_Title')}
      navigation={navigation}
      foot={
        <BottomButtonBar
          title={translate('Crew_Manning_Page_Continue')}
          buttonName="Continue"
          onPress={goOn}
        />
      }
    >
      <Section title={translate('Crew_Manning_Select_Vessel_To_Start')}>
        <VesselTypes chosen={vesselType} onChoice={choice.setVesselType} />
      </Section>
      <Section title={translate('Crew_Manning_Preferred_Nationalities')}>
        <FieldRow
          layout="above"
          label={translate('Crew_Manning_Custom_Nationalities')}
          flag={nationality.iso}
          value={nameOf(nationality)}
          onPress={() => void chooseNationality()}
        />
      </Section>
      <Section title={translate('Crew_Manning_Package')} padded>
        <View style={styles.packages}>
          <Room store={choice.packages} height={3 * packageHeight + 2 * AppDimens.space_min}>
            <LoadState store={choice.packages}>
              {({ rankPacketList = [] }) =>
                rankPacketList.map(({ packetId, vesselSpecific, total, totalMonthly }) => (
                  <PackageRow
                    key={packetId}
                    title={CrewTexts.vesselSpecific(vesselSpecific)}
                    isChosen={chosen?.packetId === packetId}
                    onPress={() => choice.choose(vesselSpecific)}
                  >
                    <Text style={styles.size}>
                      {phrase(translate('Crew_Manning_Total'), String(total ?? ''))}
                    </Text>
                    <Text style={styles.cost}>
                      {amountText(totalMonthly)}
                      <Text style={styles.unit}>{translate('Crew_Manning_per_Mounth')}</Text>
                    </Text>
                  </PackageRow>
                ))
              }
            </LoadState>
          </Room>
          <PackageRow
            title={translate('Crew_Manning_Customize')}
            isChosen={isCustomized}
            onPress={choice.customize}
          >
            <Text style={styles.hint}>{translate('Crew_Manning_Custom_Your_Own_Set')}</Text>
          </PackageRow>
        </View>
      </Section>
    </RecordPage>
  )
})

/**
 * `size` and `cost` share `LINE`, so both lines are equally high whatever their font size.
 */
const styles = StyleSheet.create({
  packages: { gap: AppDimens.space_min },
  size: { ...textSmallGrey, lineHeight: LINE },
  cost: {
    fontSize: AppDimens.font_size_normal,
    lineHeight: LINE,
    fontWeight: AppDimens.weight_700,
    textAlign: 'right',
    color: AppColors.red,
  },
  unit: { ...textSmallGrey, fontWeight: AppDimens.weight_400 },
  hint: { ...textSmallGrey, textAlign: 'right' },
})
