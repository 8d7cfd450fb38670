import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Pages } from '@/components/lists/Pages'
import { PagesList } from '@/components/lists/PagesList'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { askFor } from '../cart/orderedLines'
import { EnquiryCard } from './EnquiryCard'
import { enquiryId, findEnquiries } from './findEnquiries'

/** What the user has asked suppliers for; of a guest, what this phone has sent. */
export default observer(function RequestsPage({ navigation }: { navigation: ScreenNavigation }) {
  const [pages] = useState(() => new Pages((at) => findEnquiries('', at), { idOf: enquiryId }))
  useRefresh(pages.refresh, onOpen, onReturn(navigation), onSignIn, onReconnect)
  return (
    <View style={styles.page}>
      <HeaderBar
        title={translate('lang_RFQ')}
        navigation={navigation}
        rightIcon={images.icon.search}
        rightLabel={translate('SS_Search')}
        onRightPress={() => navigation.navigate('SupplyRFQSearchScreen')}
      />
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
