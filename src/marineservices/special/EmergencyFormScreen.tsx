/*
 * Lays out the short form for urgent help: which service, where the vessel is, and whom to call.
 * `EmergencyServiceStore` holds the choice, the position and the request, and the fields change
 * these parts directly. The store accepts a port or a full pair of latitude and longitude, which
 * is why both sit in one section, under the `place` that its fault names.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ChoiceChips } from '@/kit/form/ChoiceChips'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { PositionPair } from '../forms/PositionFields'
import { CallContact, ServicePortField, VesselField } from '../request/CallFields'
import { RequestFiles, RequestRemarks } from '../request/RequestFields'
import { EmergencyServiceStore } from './EmergencyServiceStore'
import type { ServiceChoice } from './ServiceChoice'
import { SpecialFormPage } from './SpecialFormPage'

const ServiceChips = observer(function ServiceChips({ choice }: { choice: ServiceChoice }) {
  // The service code is the chip's id and marks the chosen one. A service without a Chinese name
  // shows `serviceName` to Chinese readers too.
  return (
    <Spot at="service">
      <Section>
        <View style={styles.chips}>
          <ChoiceChips
            required
            title={translate('lang_Services')}
            chips={choice.services.map(({ serviceCode, serviceName, serviceNameZh }) => ({
              id: serviceCode,
              isChosen: serviceCode === choice.chosen?.serviceCode,
              name: (isChinese() && serviceNameZh) || serviceName,
            }))}
            onPress={choice.choose}
          />
        </View>
      </Section>
    </Spot>
  )
})

/**
 * Both may be left out: the form then begins as a new request with no help named by its caller.
 */
export interface EmergencyParams {
  /** Which help it begins with. */
  serviceCode?: string
  /** Of a request that is changed. */
  rfqId?: string
}

/** A diver, a boom against oil, a tug: what is asked for, where the vessel is, and how to reach whoever asks. */
export default observer(function EmergencyFormScreen({
  navigation,
  route,
}: ScreenProps<EmergencyParams | undefined>) {
  // `serviceCode` may also be a position in the store's list: '1' gives the oil spill service,
  // while a code that is no such position is taken as it is.
  const { serviceCode, rfqId } = route.params ?? {}
  const form = useWritten(() => new EmergencyServiceStore(serviceCode, rfqId))
  // A changed request keeps the services it was sent with, so the chips are left out once there is
  // an `rfqId`.
  const { choice, position, request } = form
  return (
    <SpecialFormPage form={form} navigation={navigation}>
      {!rfqId && <ServiceChips choice={choice} />}
      <Spot at="place">
        <Section required title={translate('MS_Position_at_least')}>
          <ServicePortField call={request.call} />
          <PositionPair position={position} />
        </Section>
      </Spot>
      <Section>
        <VesselField call={request.call} />
      </Section>
      <CallContact call={request.call} />
      <RequestFiles request={request} />
      <RequestRemarks request={request} />
    </SpecialFormPage>
  )
})

const styles = StyleSheet.create({ chips: { paddingBottom: AppDimens.margin } })
