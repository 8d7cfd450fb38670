import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { NoteBar } from '@/components/display/NoteBar'
import { RecommendedServices } from '@/components/display/RecommendedServices'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { goneAs } from '../status'
import { Attachments } from './Attachments'
import { ClassPapers, hasPapers } from './ClassPapers'
import { chatWithSeller } from './chatWithSeller'
import { MoreAboutHer } from './MoreAboutHer'
import { Particulars } from './Particulars'
import { isYacht } from './particularRows'
import type { VesselDetail } from './records'
import { SalesOfOthers } from './SalesOfOthers'
import { SnpVessselDetailStore } from './SnpVessselDetailStore'
import { VesselHead } from './VesselHead'
import { YachtFeatures } from './YachtFeatures'

export interface VesselParams {
  id: string
  /** Her seller sees what buyers will read. */
  preview?: boolean
  /** From where a buyer comes: an enquiry takes it along. */
  collection?: string
}

/** A vessel for sale: all that is known of her, and the ways to her seller. */
export default observer(function VesselPage({ navigation, route }: ScreenProps<VesselParams>) {
  const { id, preview, collection } = route.params
  const [page] = useState(() => new SnpVessselDetailStore(id))
  const [hasNote, setNote] = useState(true)
  const vessel = page.vessel.data
  // Whose she is, and who follows her, turns out with the sign-in.
  useRefresh(page.load, onOpen, onReturn(navigation), onSignIn)
  useRefresh(() => !preview && page.countView(), onOpen)

  const actionsFor = ({ isOwn, saleId, chatUnread, ...seller }: VesselDetail) =>
    isOwn
      ? [
          {
            title: translate('SP_manage_sale'),
            onPress: () =>
              saleId
                ? navigation.navigate('SNPSellDetailScreen', { id: saleId })
                : navigation.navigate('EditVesselSaleForm', { id }),
          },
        ]
      : [
          !goneAs(seller) && {
            title: translate('lang_chat'),
            unread: chatUnread,
            onPress: () => chatWithSeller(seller, { vesselFormId: id }),
          },
          !goneAs(seller) && {
            title: translate('SS_SendEnquiry'),
            weight: 2,
            onPress: () => navigation.navigate('AddEnquriyScreen', { id, collection }),
          },
        ]
  return (
    <RecordPage
      title={translate('lang_vesseldetails')}
      navigation={navigation}
      rightIcon={vessel && !preview ? images.icon.icon_share : undefined}
      rightIconStyle={styles.share}
      rightLabel={translate('SP_share')}
      onRightPress={() => void page.copyShare()}
      store={page.vessel}
      foot={(record) => !preview && <ActionBar actions={actionsFor(record)} />}
      topButton
      sections={
        vessel && [
          { content: <VesselHead vessel={vessel} views={page.views} preview={preview} /> },
          { title: translate('lang_Specification'), content: <Particulars vessel={vessel} /> },
          isYacht(vessel)
            ? { title: translate('SP_Features'), content: <YachtFeatures vessel={vessel} /> }
            : hasPapers(vessel) && {
                title: translate('SP_Class'),
                content: <ClassPapers vessel={vessel} />,
              },
          Boolean(vessel.vesselAttachments?.length) && {
            title: translate('SP_Attachments'),
            content: <Attachments files={vessel.vesselAttachments ?? []} />,
          },
          {
            title: translate('SP_market'),
            content: (
              <>
                <SalesOfOthers vessel={vessel} page={page} />
                <MoreAboutHer vessel={vessel} page={page} />
                {!preview && !vessel.isOwn && (
                  <NoteBar
                    placement="shadow"
                    text={translate('SP_alterntively_you_can_tap')}
                    noteShow={hasNote}
                    onPress={() => setNote(false)}
                  />
                )}
                {!preview && <RecommendedServices showBuTypeData={Role.SaleNPurchase} />}
              </>
            ),
          },
        ]
      }
    />
  )
})

const styles = StyleSheet.create({ share: { tintColor: AppColors.white } })
