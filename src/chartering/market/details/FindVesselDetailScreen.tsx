/*
 * Shows one vessel of the market by its id. Loading, refreshing and the anonymity switch are left
 * to PostingStore and PostingPage; the screen adds the vessel's calls, a chat for other readers,
 * and a body of title, flag and rows.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { VesselApi } from '../../api/VesselApi'
import { chatAboutVessel } from '../../common/dealChat'
import { CardTitle } from '../CardTitle'
import { vesselRows, vesselTitle } from '../marketTexts'
import { isOwnVessel } from '../posting'
import { PostingPage } from './PostingPage'
import { PostingStore } from './PostingStore'

/** A vessel on the market, and who has posted it. */
export default observer(function FindVesselDetailScreen({ navigation, route }: ScreenProps<{ id: string }>) {
  const { id } = route.params
  // One store for the life of the screen, tied to the id of the first render.
  const [store] = useState(
    () =>
      new PostingStore(id, {
        load: VesselApi.getVesselDetails,
        setAnonymous: VesselApi.editVesselAnonymous,
      }),
  )
  // Without ownActions the poster gets no action bar. Without canHide the page falls back on
  // isOwn, so the poster of a vessel has the switch whatever state the vessel is in.
  return (
    <PostingPage
      title={translate('lang_vesseldetails')}
      navigation={navigation}
      store={store}
      isOwn={isOwnVessel}
      actions={(vessel) => [
        {
          title: translate('CH_chat_online'),
          unread: vessel.chatUnread,
          onPress: () => chatAboutVessel(vessel),
        },
      ]}
    >
      {(vessel) => (
        <Section padded>
          <View style={styles.content}>
            <CardTitle isWhole text={vesselTitle(vessel)} flag={vessel.vesselFlagCode2d} />
            <DetailRows rows={vesselRows(vessel)} />
          </View>
        </Section>
      )}
    </PostingPage>
  )
})

const styles = StyleSheet.create({ content: { gap: AppDimens.space_min } })
