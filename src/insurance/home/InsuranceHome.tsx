/*
 * The start page of the insurance business holds one piece of state, the enquiries left half
 * written, and passes it to the tiles, which mark them. Around the tiles stand a banner, the
 * explanation of how it works, a button that opens the way to the desk, and the contacts.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BizType, ConversationStore, knownService } from '@/chat'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { homeTitle, textNormalGrey, textNormalWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Contacts } from '@/kit/page/Contacts'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { type Drafts, readDrafts } from '../enquiry/drafts'
import { Benefits } from './Benefits'
import { InsuranceTiles } from './InsuranceTiles'

/**
 * Two steps, since the desk has to be looked up before a conversation with it can be asked for.
 * When none is found, the press does nothing.
 */
async function askDesk() {
  const desk = await knownService(BizType.INSURANCE)
  if (desk) await ConversationStore.getIMUserInfos(BizType.INSURANCE, desk)
}

/** The first page of the insurance business: the user picks what to ask for. */
export default observer(function InsuranceHome({ navigation }: ScreenProps) {
  // Empty until the first read is done, so the tiles appear at once, without marks.
  const [drafts, setDrafts] = useState<Drafts>({})
  // Drafts can change while another page is open, and with the user who signs in, so they are read
  // again at those moments. Each read replaces the whole object, which also clears the marks of
  // drafts that are gone.
  useRefresh(async () => setDrafts(await readDrafts()), onOpen, onReturn(navigation), onSignIn)
  return (
    <RecordPage title={translate('HM_insurance')} navigation={navigation}>
      <View style={styles.banner}>
        <Picture source={images.marineService.bg_01} contentFit="cover" style={StyleSheet.absoluteFill} />
        <View style={styles.words}>
          <Text style={styles.title}>{translate('Insurance_MarineInsurance_label')}</Text>
          <Text style={textNormalWhite}>{translate('Insurance_home_text')}</Text>
        </View>
      </View>
      <Section padded title={translate('Insurance_what_to_insure')}>
        <InsuranceTiles drafts={drafts} />
      </Section>
      <Benefits />
      <Section padded title={translate('Insurance_not_sure')}>
        <Text style={textNormalGrey}>{translate('Insurance_ask_desk')}</Text>
        <Button
          theme="SECONDARY_BUTTON"
          title={translate('Insurance_equire_now')}
          style={styles.ask}
          onPress={() => void askDesk()}
        />
      </Section>
      <Contacts />
    </RecordPage>
  )
})

/**
 * The hidden overflow cuts the picture to the rounded corners. The picture fills the banner
 * without adding to its height, which comes from the words and their padding.
 */
const styles = StyleSheet.create({
  banner: {
    overflow: 'hidden',
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
  words: { gap: AppDimens.space_4, padding: AppDimens.space },
  title: { ...homeTitle, color: AppColors.white },
  ask: { marginTop: AppDimens.space_small },
})
