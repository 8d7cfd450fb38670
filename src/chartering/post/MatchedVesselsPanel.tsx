import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { SlideInLeft } from 'react-native-reanimated'
import { TermsAgreementCheckbox, TermsStore } from '@/account'
import { CheckBox } from '@/components/inputs/CheckBox'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { announce } from '@/platform/announce'
import type { PanelOverMap } from '@/vessels'
import { isNameless } from '../common/terms'
import { type MatchedRow, rowKey } from './invitation'
import { MapPanel } from './MapPanel'
import { MatchedCompanyCard, MatchedVesselCard } from './MatchedVesselCard'
import type { MatchVesselsStore } from './MatchVesselsStore'
import { TickCount } from './TickCount'
import type { TickedRows } from './TickedRows'
import { tap } from './tap'
import { BLANK_ROWS } from './times'

/** Almost all of the map, or just the first row. */
const restsIn = (room: number) => [MySize(64), Math.max(MySize(120), room - MySize(196))]

const Head = observer(function Head({ store }: { store: MatchVesselsStore }) {
  const { checkedCount, rows, isAllChecked, toggleAllChecked } = store.found
  return (
    <View style={styles.head}>
      <TickCount checkedCount={checkedCount} total={rows.length} />
      {rows.length > 0 && (
        <CheckBox
          atEnd
          isMultiple
          kind="tick"
          checked={isAllChecked}
          label={translate('lang_SelectAll')}
          labelStyle={textNormalGrey}
          onPress={toggleAllChecked}
        />
      )}
    </View>
  )
})

const BlankRows = () =>
  Array.from({ length: 6 }, (_, index) => (
    <Animated.View
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      key={index}
      entering={SlideInLeft.delay(index * 100).springify()}
      style={styles.blank}
    />
  ))

const Row = observer(function Row({
  row,
  matches,
  onVessel,
}: {
  row: MatchedRow
  matches: TickedRows
  onVessel(vesselId: string): void
}) {
  const tick = {
    isChecked: matches.isChecked(row),
    onCheckedChanged: () => matches.onIsCheckedChanged(row),
  }
  return row.type === 'vessel' ? (
    <MatchedVesselCard
      item={row}
      {...tick}
      onPress={isNameless(row) ? undefined : () => onVessel(row.vesselId)}
    />
  ) : (
    <MatchedCompanyCard item={row} {...tick} />
  )
})

interface MatchedVesselsPanelProps {
  store: MatchVesselsStore
  navigation: ScreenNavigation
  onVessel(vesselId: string): void
  onMove(panel: PanelOverMap): void
}

/** Who could carry the cargo, to be ticked and asked. */
export const MatchedVesselsPanel = observer(function MatchedVesselsPanel({
  store,
  navigation,
  onVessel,
  onMove,
}: MatchedVesselsPanelProps) {
  const [terms] = useState(() => new TermsStore())
  const isShown = store.activeModal === 'LIST'
  const { showAnimationButton: isBlank, showRows } = store
  const heading = labelled(translate('CH_select_vessels'), store.found.rows.length)
  useEffect(() => {
    if (isShown) announce(heading)
  }, [isShown, heading])
  useEffect(() => {
    if (!isShown || !isBlank) return
    const timer = setTimeout(showRows, BLANK_ROWS)
    return () => clearTimeout(timer)
  }, [isShown, isBlank, showRows])
  return (
    <MapPanel
      isShown={isShown}
      restsIn={restsIn}
      startsAt={0}
      keepsFree={1}
      onMove={onMove}
      titleComponent={<Head store={store} />}
      body={({ scrolls, hidden }) => (
        <View style={styles.rows}>
          {isBlank ? (
            isShown && <BlankRows />
          ) : (
            <List
              data={store.found.rows}
              keyExtractor={rowKey}
              getItemType={({ type }) => type}
              scrollEnabled={scrolls}
              contentContainerStyle={{ paddingTop: AppDimens.space_small, paddingBottom: hidden }}
              empty={<EmptyView title={translate('CH_no_vessels_new')} />}
              renderItem={({ item }) => <Row row={item} matches={store.found} onVessel={onVessel} />}
            />
          )}
        </View>
      )}
      foot={
        <>
          {!currentUser.isLogin && (
            <TermsAgreementCheckbox
              navigation={navigation}
              visible={terms.visible}
              callBack={terms.setAgree}
            />
          )}
          <BottomButtonBar
            {...tap}
            title={isBlank ? '...' : translate('lang_submit')}
            disabled={isBlank}
            buttonName="Submit Match Vessels"
            onPress={() => store.onSubmit(terms)}
          />
        </>
      }
    />
  )
})

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingHorizontal: AppDimens.margin,
  },
  rows: { flex: 1, backgroundColor: AppColors.background },
  blank: {
    height: MySize(84),
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.lightGrey1,
  },
})
