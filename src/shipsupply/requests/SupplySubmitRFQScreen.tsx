import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { TermsStore } from '@/account'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { isChinese } from '@/core/language/language'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { TERMS_URL } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { useWritten } from '@/core/user/useWritten'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { type FormLines, linesFor } from '../cart/orderedLines'
import { DeliveryFields } from '../order/DeliveryFields'
import { firstNumber } from '../order/linesToSend'
import { StoreLines } from '../order/StoreLines'
import { SupplyRfqFormStore } from './SupplyRfqFormStore'

/** What can be done with a list, and who helps. */
const UploadHint = observer(function UploadHint() {
  const askDesk = () =>
    NavigationService.navigate('webDetails', {
      title: translate('lang_Contact_Us'),
      url: `${TERMS_URL}hrbh5/contact-us?lang=${isChinese() ? 'zh' : 'en'}&deviceId=${getUniqueID()}`,
    })
  return (
    <Text style={styles.hint}>
      {`${translate('SS_click_upload_RFQ')}\n${phrase(translate('SS_click'), '')}`}
      <Text accessibilityRole="button" style={styles.link} onPress={askDesk}>
        {translate('SS_Contact_us')}
      </Text>
      {phrase('', translate('SS_our_operator_assist_you'))}
    </Text>
  )
})

/** Asks for the prices of products, or of a purchase list. Guests may do so too. */
export default observer(function SupplySubmitRFQScreen({
  navigation,
  route,
}: ScreenProps<FormLines | undefined>) {
  const store = useWritten(() => new SupplyRfqFormStore(linesFor('request', route.params)))
  const [terms] = useState(() => new TermsStore())
  const { groups, hasLines, documentObservable: files, check } = store
  const requirements = translate('SS_order_detail_Order_Requirements')
  const documents = (
    <Section>
      <Spot at="documents">
        <DocumentUploadSection
          required={!hasLines}
          headerTitleText={hasLines ? translate('lang_Attachments') : requirements}
          uploadBtnText={translate('SS_upload_your_RFQ')}
          documentObservable={files}
        />
        {!hasLines && !files.hasDocuments && <UploadHint />}
      </Spot>
    </Section>
  )
  return (
    <RecordPage
      title={translate('SS_request_for_quotation')}
      navigation={navigation}
      rightText={currentUser.isLogin ? undefined : translate('SignIn')}
      onRightPress={() => void store.signIn()}
      check={check}
      terms={terms}
      foot={<BottomButtonBar title={translate('SS_submit_RFQ')} onPress={() => store.onSubmit(terms)} />}
    >
      {!hasLines && documents}
      {groups.map((group, index) => (
        <StoreLines
          key={group.sectionId}
          title={index === 0 ? requirements : undefined}
          group={group}
          first={firstNumber(groups, index)}
          onQty={store.updateQty}
          onWrongQty={store.noteWrongQty}
        />
      ))}
      <Section>
        <RemarksBox
          title={translate(hasLines ? 'SS_other_requirements' : 'SS_remarks')}
          placeholder={translate(hasLines ? 'SS_enter_other_requirements_here' : 'SS_enter_remarks_here')}
          value={store.remarks}
          onChangeText={store.setRemarks}
        />
      </Section>
      {hasLines && documents}
      <DeliveryFields plan={store.plan} hasOwnPort />
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  hint: { ...textSmallGrey, paddingHorizontal: AppDimens.space, paddingBottom: AppDimens.space },
  link: { color: AppColors.baseColor },
})
