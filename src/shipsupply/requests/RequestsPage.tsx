import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { EmptyView } from '@/components/page/EmptyView'
import { EVENT_REFRESH_RFQ_LIST_MESSAGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { Role, RoleType } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { onEvent, onOpen, onReconnect, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { openOrders } from '@/rfq'
import { askFor } from '../cart/orderedLines'
import { EnquiryCard } from './EnquiryCard'
import { enquiryId, findEnquiries } from './findEnquiries'

const HINTS = ['SS_Vessel_Name', 'SS_Port', 'SS_rfqID']
const TURN = 3000

/** Its hints take turns. */
const SearchEntry = observer(function SearchEntry({ onPress }: { onPress(): void }) {
  const [turn, setTurn] = useState(0)
  useEffect(() => {
    const timer = setInterval(() => setTurn((last) => (last + 1) % HINTS.length), TURN)
    return () => clearInterval(timer)
  }, [])
  const hint = phrase(translate('SS_Search_by'), translate(HINTS[turn] ?? ''))
  return <SearchBar hint={hint} onPress={onPress} />
})

/** What the user has asked suppliers for; of a guest, what this phone has sent. */
export default observer(function RequestsPage({ navigation }: { navigation: ScreenNavigation }) {
  const [pages] = useState(() => new Pages((at) => findEnquiries('', at), { idOf: enquiryId }))
  useRefresh(
    pages.refresh,
    ...[onOpen, onReturn(navigation), onSignIn, onReconnect],
    onEvent(EVENT_REFRESH_RFQ_LIST_MESSAGE),
  )
  return (
    <View style={styles.page}>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => <SearchEntry onPress={() => navigation.navigate('SupplyRFQSearchScreen')} />}
      />
      {currentUser.isLogin && (
        <FieldRow
          frame="line"
          value={translate('SS_rfqs_elsewhere')}
          onPress={() => void openOrders(Role.ShipSupply, RoleType.Buyer)}
        />
      )}
      <PagesList
        pages={pages}
        renderItem={(enquiry) => <EnquiryCard enquiry={enquiry} />}
        ListEmptyComponent={
          <EmptyView
            title={translate('SS_rfq_empty_note')}
            action={translate('SS_request_for_rfq')}
            onAction={() => askFor([])}
          />
        }
      />
    </View>
  )
})

const styles = StyleSheet.create({ page: { flex: 1 } })
