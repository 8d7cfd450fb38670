import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useState } from 'react'
import { TermsStore } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { Toggle } from '@/components/inputs/Toggle'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { VesselNameField } from '@/components/named/VesselNameField'
import { PopularPortTypeBunker } from '@/components/select/ports'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { SupplierPickSection } from '@/kit/form/SupplierPickSection'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import type { EnquiryParams } from '../routes'
import { EtaRangeRow } from './EtaRangeRow'
import { GradeQuantityList } from './GradeQuantityList'
import { SendingBunkeringEnquiryStore } from './SendingBunkeringEnquiryStore'
import { unsent } from './unsent'
import { useEnquiryReports } from './useEnquiryReports'
import { ValidityRow } from './ValidityRow'

const SHORT: ContactField[] = ['contactEmail', 'contactNo']
const LONG: ContactField[] = [...SHORT, 'companyName', 'contactName']

/** Asks suppliers for bunkers, or changes what was asked. */
export default observer(function SendingBunkeringEnquiryScreen({
  navigation,
  route,
}: ScreenProps<EnquiryParams | undefined>) {
  const { isEditing = false, enquiryId = '', portStore } = route.params ?? {}
  // A new one that is left waits for the next visit.
  const store = useWritten(() => (isEditing ? new SendingBunkeringEnquiryStore() : unsent.store), {
    isKept: !isEditing,
    isNewest: !isEditing,
  })
  const [terms] = useState(() => new TermsStore())
  const { reportSend, reportBack } = useEnquiryReports()
  const { contact, enquiry, moreOrLess } = store
  useNothingLeft(store.isSettled)
  // Another price leads back to the form that is open already.
  useLayoutEffect(() => store.begin(route.params), [store, route.params])
  useEffect(() => {
    if (isEditing && !enquiry.data) void enquiry.load(enquiryId)
  }, [enquiry, isEditing, enquiryId])

  const canSignIn = !isEditing && !currentUser.isLogin
  const signIn = async () => {
    await store.signIn(route.params)
    // Another one has waited for this user.
    if (navigation.isFocused() && store !== unsent.store)
      navigation.replace('SendingBunkeringEnquiryScreen', route.params)
  }
  const anonymous = translate('Anonymous')
  return (
    <RecordPage
      title={translate('BU_My_Enquiry')}
      navigation={navigation}
      onLeftPress={() => {
        reportBack()
        navigation.goBack()
      }}
      rightText={canSignIn ? translate('SignIn') : undefined}
      onRightPress={() => void signIn()}
      store={isEditing ? enquiry : undefined}
      check={store.check}
      terms={terms}
      foot={
        !store.isSettled && (
          <BottomButtonBar
            title={translate('BU_Send_Enquiry')}
            disabled={!store.isValid}
            whyNot={store.check.passes}
            onPress={() => {
              reportSend()
              return store.onSubmit(terms)
            }}
          />
        )
      }
    >
      <Section>
        <Spot at="port">
          <PortRow
            required
            label={translate('BU_selected_delivery_port')}
            popular={PopularPortTypeBunker}
            port={store.port}
            onPort={(port) => {
              void portStore?.onPortSelect(port)
              store.setPort(port)
            }}
          />
        </Spot>
        <Spot at="eta">
          <EtaRangeRow formStore={store} />
        </Spot>
        <VesselNameField vesselName={store.vessel?.vesselName} setSelectedVessel={store.setSelectedVessel} />
      </Section>
      <Section required title={translate('BU_At_least_one_is_required')}>
        <GradeQuantityList formStore={store} />
      </Section>
      <Section>
        <Spot at="validity">
          <ValidityRow validity={store.validity} setValidity={store.setValidity} />
        </Spot>
        <FieldRow
          layout="beside"
          labelWidth="auto"
          label={anonymous}
          end={
            <Toggle
              accessibilityLabel={anonymous}
              value={store.anonymous}
              onValueChange={store.setAnonymous}
            />
          }
        />
      </Section>
      <ContactBlock contact={contact} rows={moreOrLess ? LONG : SHORT} />
      <Section>
        {moreOrLess && (
          <RemarksBox
            title={translate('lang_remarks')}
            placeholder={translate('BU_please_enter_remarks_here')}
            value={store.remarks}
            onChangeText={store.setRemarks}
          />
        )}
        <FoldLink folds isOpen={moreOrLess} toggle={store.toggleShowMoreOrLess} />
      </Section>
      {!isEditing && <SupplierPickSection formStore={store.suppliers} portId={store.port.portId} />}
    </RecordPage>
  )
})
