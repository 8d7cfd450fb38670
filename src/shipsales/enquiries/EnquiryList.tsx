import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { NoteBar } from '@/components/display/NoteBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { Enquiries } from './Enquiries'
import { EnquiryCard } from './EnquiryCard'

const TITLES = ['SP_enquriy_new', 'SP_enquriy_processing', 'SP_enquriy_negotiation', 'SP_enquriy_completed']

interface EnquiryListProps {
  navigation: ScreenNavigation
  /** Below the header of another screen. */
  isEnterFromMe?: boolean
}

/** The purchase enquiries of the user, or of the guest with this phone. */
export default observer(function EnquiryList({ navigation, isEnterFromMe }: EnquiryListProps) {
  const [{ lists }] = useState(() => new Enquiries())
  const [hasNote, setNote] = useState(true)
  useRefresh(lists.renew, onReturn(navigation), onSignIn)
  return (
    <>
      {!isEnterFromMe && (
        <HeaderBar
          title={translate('SP_mybusiness_myenquiry')}
          navigation={navigation}
          rightText={translate('SP_own_records')}
          onRightPress={() => navigation.navigate('SNPScreen')}
        />
      )}
      <PageContainer safeArea={false}>
        <StatusListsView
          lists={lists}
          titles={TITLES}
          list={(tab) => ({
            ListHeaderComponent:
              hasNote && lists.pages[tab]?.list.length ? (
                <NoteBar
                  text={translate('SP_click_view_to_details')}
                  style={styles.note}
                  onPress={() => setNote(false)}
                />
              ) : undefined,
            renderItem: (enquiry) => <EnquiryCard enquiry={enquiry} />,
            ListEmptyComponent: (
              <EmptyView
                icon={images.snp.no_ship}
                title={translate('SP_no_enquiries')}
                text={translate('SP_no_enquiries_text')}
                action={translate('SP_see_vessels')}
                onAction={() => navigation.navigate('VesselOnSale')}
              />
            ),
          })}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  // The cards have their distance themselves.
  note: { marginTop: AppDimens.space_small, marginBottom: 0, marginHorizontal: AppDimens.space_small },
})
