import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { FoldLink } from '@/kit/record/FoldLink'
import { type MatchedRow, rowKey } from './invitation'
import { MatchedCompanyCard, MatchedVesselCard } from './MatchedVesselCard'
import { DEFAULT_SHOWING_ROWS, type SendEnquiryStore } from './SendEnquiryStore'
import { TickCount } from './TickCount'

interface VesselSelectionListProps {
  store: SendEnquiryStore
  headerComponent?: ReactElement
  footerComponent?: ReactElement
}

/** Whom the charterer of a cargo can ask: vessels that match it, then owners who may have one. */
export const VesselSelectionList = observer(function VesselSelectionList({
  store,
  headerComponent,
  footerComponent,
}: VesselSelectionListProps) {
  const { showingVesselList: vessels, showingShipCompanyList: companies, found } = store
  const total = found.rows.length
  const tick = (row: MatchedRow) => ({
    isChecked: found.isChecked(row),
    onCheckedChanged: () => found.onIsCheckedChanged(row),
  })
  return (
    <View>
      {headerComponent}
      {total > 0 && (
        <View style={styles.head}>
          <TickCount checkedCount={found.checkedCount} total={total} />
        </View>
      )}
      {vessels.map((vessel) => (
        <MatchedVesselCard key={rowKey(vessel)} item={vessel} {...tick(vessel)} />
      ))}
      {companies.length > 0 && <Text style={styles.owners}>{translate('CH_recommend_shipowners')}</Text>}
      {companies.map((company) => (
        <MatchedCompanyCard key={rowKey(company)} item={company} {...tick(company)} />
      ))}
      <FoldLink
        folds={total > DEFAULT_SHOWING_ROWS}
        isOpen={store.isShowingAll}
        toggle={store.toggleShowingMore}
      />
      {footerComponent}
    </View>
  )
})

const styles = StyleSheet.create({
  head: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_small },
  owners: { ...textSmallGrey, textAlign: 'center', marginVertical: AppDimens.space_min },
})
