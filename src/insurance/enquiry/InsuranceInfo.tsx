import { useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { AppState, StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { CurrencyDictStore } from '@/core/currency/CurrencyDictStore'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isUnsent, useAskToLeave, useWritten, waitsForOwner } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { useWayBack } from '@/kit/page/useWayBack'
import { Steps } from '@/kit/record/Steps'
import type { InsuranceType } from '../records'
import { EnquiryField } from './EnquiryField'
import { type PaperName, papers } from './fields'
import type { FormPart } from './forms'
import { InsuranceStore, MOST_FILES, STEPS } from './InsuranceStore'

export interface EnquiryParams {
  insuranceType: InsuranceType
}

const TITLES = {
  basic: 'lang_Basic_Information',
  insured: 'Insurance_step_insured',
  contact: 'lang_Contact_Information',
}

const CONTACT: ContactField[] = ['contactName', 'contactNo', 'contactEmail']

/** The phone may end the application while it is out of sight. */
function usePutAside(store: InsuranceStore) {
  const { key } = useRoute()
  useEffect(() => {
    const stop = AppState.addEventListener('change', (state) => {
      if (state !== 'active' && isUnsent(key) && !waitsForOwner(store)) void store.putAside()
    })
    return () => stop.remove()
  }, [store, key])
}

/** Asks the insurance desk for one kind of insurance, step by step. */
export default observer(function InsuranceInfo({ navigation, route }: ScreenProps<EnquiryParams>) {
  const store = useWritten(() => new InsuranceStore(route.params.insuranceType), { isKept: true })
  const { form, step, parts, isFirst } = store
  const isLast = step === 'contact'
  usePutAside(store)
  useRefresh(CurrencyDictStore.getInsuranceCurrency, onOpen, onReconnect)
  useRefresh(store.restore, onOpen)
  useWayBack(!isFirst, store.back)
  useAskToLeave(isFirst, (leave) => {
    const save = async () => {
      if (await store.putAside()) leave()
      else Toast.fail(translate('lang_Product_Edit_Toast_label'))
    }
    return {
      title: '',
      message: translate('Insurance_do_you_want_to'),
      buttons: [
        { text: translate('lang_Save'), onPress: () => void save() },
        { text: translate('Insurance_donot_save'), onPress: () => void store.leaveUnsaved().then(leave) },
        { text: translate('lang_Cancelled'), kind: 'cancel' },
      ],
    }
  })
  return (
    <RecordPage
      // Each step begins at its top.
      key={step}
      title={translate(form.title)}
      navigation={navigation}
      check={store.check}
      foot={
        <BottomButtonBar
          title={translate(isLast ? 'lang_Send_Enquiry' : 'lang_Next')}
          disabled={!store.isComplete}
          whyNot={store.check.passes}
          onPress={isLast ? store.submit : store.next}
        />
      }
    >
      <Section padded>
        <Steps
          steps={STEPS.map((each, place) => ({
            title: translate(TITLES[each]),
            isReached: place <= STEPS.indexOf(step),
          }))}
        />
      </Section>
      {parts.map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a card is known by its place
        <FormCard key={place} store={store} part={part} />
      ))}
      {isLast && <ContactBlock contact={store.contact} rows={CONTACT} required={CONTACT} />}
      {isLast && form.notes && (
        <Section padded title={translate('Insurance_note')}>
          <View style={styles.notes}>
            {form.notes.map((note) => (
              <Text key={note} style={textSmallGrey}>
                {translate(note)}
              </Text>
            ))}
          </View>
        </Section>
      )}
    </RecordPage>
  )
})

const FormCard = observer(function FormCard({ store, part }: { store: InsuranceStore; part: FormPart }) {
  return (
    <Section title={part.title && translate(part.title)}>
      {part.fields?.map((field) => (
        <Spot key={field.name} at={field.name}>
          <EnquiryField store={store} {...field} />
        </Spot>
      ))}
      {part.papers?.map((name) => (
        <Papers key={name} store={store} name={name} />
      ))}
    </Section>
  )
})

const Papers = observer(function Papers({ store, name }: { store: InsuranceStore; name: PaperName }) {
  const documents = store.papers.get(name)
  if (!documents) return null
  return (
    <Spot at={name}>
      <DocumentUploadSection
        documentObservable={documents}
        headerTitleText={`${translate(papers[name])} (${documents.documentCount}/${MOST_FILES})`}
        hint={translate('Insurance_supported_file')}
        uploadBtnText={translate('ME_mybusiness_upload_files')}
      />
    </Spot>
  )
})

const styles = StyleSheet.create({ notes: { gap: AppDimens.space_min } })
