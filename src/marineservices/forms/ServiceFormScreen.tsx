import { observer } from 'mobx-react-lite'
import { type ComponentType, useState } from 'react'
import { Text } from 'react-native'
import { TermsStore } from '@/account'
import { BottomButton } from '@/components/buttons/BottomButton'
import { cardTitle } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { SERVICE_TYPE } from '../orders/kinds'
import { CallContact, ServicePortField, StayFields, VesselField } from '../request/CallFields'
import { RequestRemarks } from '../request/RequestFields'
import { surveyCategories } from './choices'
import { FlightFields } from './FlightFields'
import { type FormParams, findService, type NamedService } from './findService'
import { ItemFields } from './ItemFields'
import { PositionFields } from './PositionFields'
import { ServiceRequestFormStore } from './ServiceRequestFormStore'

interface FieldsProps {
  form: ServiceRequestFormStore
}

const HelicopterFields = observer(function HelicopterFields({ form: { flight, request } }: FieldsProps) {
  return (
    <>
      <FlightFields flight={flight} />
      <CallContact call={request.call} />
      <Section>
        <VesselField call={request.call} />
      </Section>
    </>
  )
})

const TankFields = observer(function TankFields({ form: { position, request } }: FieldsProps) {
  return (
    <>
      <Section>
        <Spot at="documents">
          <DocumentUploadSection
            required
            headerTitleText={translate('MS_upload_tank_drawing')}
            uploadBtnText={translate('SP_upload_photos')}
            documentObservable={request.files}
          />
        </Spot>
      </Section>
      <Section>
        <ServicePortField call={request.call} />
        <VesselField call={request.call} />
      </Section>
      <PositionFields position={position} />
      <CallContact call={request.call} />
    </>
  )
})

const TechnicalFields = observer(function TechnicalFields({ form }: FieldsProps) {
  const { items, request, service } = form
  return (
    <>
      {form.hasSurveyCategory && (
        <Section>
          <OptionRow
            required
            label={translate('MS_cateogory')}
            options={surveyCategories.options()}
            value={form.surveyCategory}
            onOption={form.setSurveyCategory}
          />
        </Section>
      )}
      <ItemFields items={items} serviceCode={service.serviceCode} />
      <Section>
        <ServicePortField call={request.call} />
        <StayFields call={request.call} />
        <VesselField call={request.call} />
      </Section>
      <CallContact call={request.call} />
    </>
  )
})

const FIELDS: Record<ServiceRequestFormStore['kind'], ComponentType<FieldsProps>> = {
  helicopter: HelicopterFields,
  tanks: TankFields,
  technical: TechnicalFields,
}

/** As the tile says that leads here. All others are named by the server. */
const NAMES: Partial<Record<ServiceRequestFormStore['kind'], string>> = {
  helicopter: 'MS_heli_support',
  tanks: 'MS_debunkering_tank_cleaning_support',
}

interface FormProps {
  navigation: ScreenNavigation
  service: NamedService
  rfqId?: string
}

const WrittenForm = observer(function WrittenForm({ navigation, service, rfqId }: FormProps) {
  const form = useWritten(() => new ServiceRequestFormStore(service, rfqId))
  const { request, kind } = form
  // Whoever asks for a technical service agrees to the terms, with an account too.
  const [terms] = useState(() => new TermsStore(kind === 'technical'))
  useRefresh(request.load, onOpen)
  useNothingLeft(request.isSettled)
  const Fields = FIELDS[kind]
  const name = NAMES[kind]
  return (
    <RecordPage
      title={translate(rfqId ? 'MS_orderDetail' : 'MS_request_form')}
      navigation={navigation}
      store={rfqId ? request.order : undefined}
      check={request.check}
      terms={rfqId ? undefined : terms}
      foot={
        <BottomButton
          title={translate(rfqId ? 'lang_Confirm' : 'MS_submit_rfq')}
          onPress={() => request.send(terms)}
        />
      }
    >
      <Section padded>
        <Text accessibilityRole="header" style={cardTitle}>
          {name ? translate(name) : service.serviceName}
        </Text>
      </Section>
      <Fields form={form} />
      <RequestRemarks request={request} />
    </RecordPage>
  )
})

/** Of these there is one each. */
const CODES: Record<string, string | undefined> = {
  HeliServiceSupportForm: SERVICE_TYPE.HELICOPTER,
  TankCleaningSupport: SERVICE_TYPE.TANK_CLEANING,
}

/** The form of a service that is named by its code, for a new request or one that is changed. */
export default observer(function ServiceFormScreen({
  navigation,
  route,
}: ScreenProps<FormParams | undefined> & { route: { name?: string } }) {
  const { rfqId, itemId, selectedList, serviceCode = CODES[route.name ?? ''] } = route.params ?? {}
  const [service] = useState(() => new Loaded(findService))
  useRefresh(() => service.load({ serviceCode, itemId, selectedList, rfqId }), onOpen)
  return service.data ? (
    <WrittenForm navigation={navigation} service={service.data} rfqId={rfqId} />
  ) : (
    <RecordPage title={translate('MS_request_form')} navigation={navigation} store={service}>
      {null}
    </RecordPage>
  )
})
