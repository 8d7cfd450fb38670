/*
 * Draws one grade's prices at several ports: the choices of grade and period, the chart, and a
 * table of the earlier days below. A single store feeds chart and table, so both show the same
 * ports. A chosen grade goes to the store, which loads again, while `openComparedPorts` is handed
 * the same store, so whatever it changes there is drawn here through `observer`. A long press on
 * the chart gives back a series key, from which the port for the enquiry is found.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { CalendarButton } from '@/components/charts/CalendarButton'
import { ChartChoices } from '@/components/charts/ChartChoices'
import { MarketIndexChart, type Place } from '@/components/charts/MarketIndexChart'
import { PickerButton } from '@/components/charts/PickerButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { openChoice } from '@/components/overlay/openChoice'
import { GRADES } from '@/components/prices/grades'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { openComparedPorts } from './ComparedPorts'
import { openEnquiryBubble } from './openEnquiryBubble'
import { PortComparisonStore } from './PortComparisonStore'
import { StickyList } from './StickyList'

/** What one grade costs here and there. */
export const PortComparisonTab = observer(function PortComparisonTab({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  // The function lets React make the store on mounting and keep it. A plain `new
  // PortComparisonStore()` as the argument would build another at each render.
  const [store] = useState(() => new PortComparisonStore())
  // `open` is passed without its store, which works because the store binds its methods with
  // `autoBind`.
  useRefresh(store.open, onOpen)
  // No grade is set until `open` has read the storage. The default gives the titles and `indexOf`
  // a string to work with in the meantime.
  const { selectedGrade = '', series, chart } = store
  const chooseGrade = async () => {
    const chosen = await openChoice({
      title: translate('TL_Bunker_Grade'),
      options: [...GRADES],
      selected: GRADES.indexOf(selectedGrade),
    })
    // The choice is an index into `GRADES`. The first grade is 0, so the test must be for
    // undefined and not for a falsy value.
    if (chosen !== undefined) void store.onGradeSelect(GRADES[chosen])
  }
  // The key is the `portId` that the store's `series` put there. The enquiry needs the whole port,
  // and a key that is no longer selected opens nothing.
  const enquire = (portId: string, at: Place) => {
    const port = store.selectedPorts.find((one) => one.portId === portId)
    if (port) openEnquiryBubble(navigation, port, at)
  }
  return (
    <StickyList
      header={
        <View style={styles.blocks}>
          <ChartChoices>
            <PickerButton text={selectedGrade} onPress={() => void chooseGrade()} />
            <CalendarButton store={chart} />
          </ChartChoices>
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              {translate('TL_Selected_Ports')}
            </Text>
            <TextButton
              buttonText={translate('TL_Change')}
              color={AppColors.baseColor}
              fontSize={AppDimens.font_size_normal}
              style={styles.change}
              onPress={() => openComparedPorts(store)}
            />
          </View>
          <MarketIndexChart
            store={chart}
            series={series}
            unit={translate('TL_USD_MT')}
            title={selectedGrade}
            onLongPress={({ key }, at) => enquire(key, at)}
          />
        </View>
      }
      title={selectedGrade}
      unit={translate('TL_USD_MT')}
      series={series}
      days={chart.earlierDays}
      hasLongTitles
    />
  )
})

const styles = StyleSheet.create({
  blocks: { paddingBottom: AppDimens.space_min },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: AppDimens.margin,
    backgroundColor: AppColors.white,
  },
  title: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_700 },
  change: { minHeight: 44, justifyContent: 'center', paddingHorizontal: AppDimens.margin },
})
