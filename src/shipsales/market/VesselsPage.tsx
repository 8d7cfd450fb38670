/*
 * Lays out the page that both screens of vessels for sale share: keyword field, sort bar, filter
 * bar, rows and foot. All of them work on the one VesselsForSale store that the screen passes in,
 * so a change in any of them alters the question the rows are loaded by. The layout of the rows is
 * kept apart from it, in vesselLayout, which every list of vessels shares. In search form the page
 * leaves out the filter tip, the feedback and the foot.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { LayoutButton } from '@/kit/lists/LayoutButton'
import { SortButtonBar } from '@/kit/lists/SortButtonBar'
import { FilterTip } from './FilterTip'
import { KeywordChoices, KeywordField } from './KeywordField'
import { OptionFilterBar } from './OptionFilterBar'
import { VesselRows } from './VesselRows'
import { type VesselsForSale, vesselLayout } from './VesselsForSale'

/**
 * The screen owns the store and has to pass the same one at each render, or the loaded rows and
 * the ticked options are lost.
 */
interface VesselsPageProps {
  navigation: ScreenNavigation
  vessels: VesselsForSale
  /** Opened to search: without the ways on from here. */
  isSearch?: boolean
}

/** What can be searched for. */
const SOUGHT = ['SP_vessel_title', 'lang_Vessel_Type', 'SP_ship_builder', 'SP_vessel_flag', 'SP_Class']

/** The vessels for sale below their search, order and filter. */
export const VesselsPage = observer(function VesselsPage({
  navigation,
  vessels,
  isSearch,
}: VesselsPageProps) {
  const { search, filter, order } = vessels
  // Runs once after mounting. `void` drops the result, because an effect may return nothing but a
  // cleanup function.
  useEffect(() => void vesselLayout.load(), [])
  // The filter button shows its count only above zero: 3 gives the word and "3", while 0 becomes
  // an empty text whose leftover space is trimmed. Icon and colour follow the same count.
  return (
    <>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <KeywordField
            search={search}
            autoFocus={isSearch}
            hint={isSearch ? undefined : SOUGHT.map(translate).join(' / ')}
          />
        )}
      />
      <PageContainer avoidKBcover>
        <SortButtonBar order={order}>
          <LayoutButton layout={vesselLayout} />
        </SortButtonBar>
        <View style={styles.filter}>
          <OptionFilterBar filter={filter}>
            <IconTextButton
              text={[translate('lang_filter'), filter.count || ''].join(' ').trim()}
              icon={filter.count ? images.icon.icon_filter_select : images.icon.icon_filter_nor}
              textFirst={false}
              textStyle={[styles.text, filter.count > 0 && styles.chosen]}
              style={styles.button}
              onPress={() => filter.open()}
            />
          </OptionFilterBar>
        </View>
        <View style={styles.room}>
          <VesselRows vessels={vessels} navigation={navigation} withFeedback={!isSearch} />
          {!isSearch && <FilterTip />}
          <KeywordChoices search={search} />
        </View>
        {!isSearch && (
          <ActionBar
            style={styles.foot}
            actions={[
              {
                title: translate('SP_transactions'),
                // Read when pressed, so it carries the choice of that moment. Types, sizes and
                // ages go along; builder countries, labels and the keyword stay behind.
                onPress: () => navigation.navigate('PastTransactions', vessels.part),
              },
              {
                title: translate('SP_purchaes_request'),
                weight: 2,
                // The request form takes one value of each kind, so the first is sent: sizes ['3',
                // '6'] become dwt '3'. Where nothing is chosen, the field is undefined.
                onPress: () => navigation.navigate('AddEnquriyScreen', vessels.wish),
              },
            ]}
          />
        )}
      </PageContainer>
    </>
  )
})

/**
 * `chosen` holds a colour alone and has to follow `text` in the style array to override it.
 */
const styles = StyleSheet.create({
  filter: { paddingTop: AppDimens.space_min, backgroundColor: AppColors.white },
  button: { minHeight: 32, paddingRight: AppDimens.space_4 },
  text: textNormalBlack,
  chosen: { color: AppColors.baseColor },
  room: { flex: 1 },
  foot: { borderRadius: 0 },
})
