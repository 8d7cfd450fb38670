import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { signedIn } from '@/account'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { cashLocations } from '@/core/settings/codes'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ChoiceChips } from '@/kit/form/ChoiceChips'
import { Spot } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { CallContact, EtaField, ServicePortField, VesselField } from '../request/CallFields'
import { AgentFields } from './AgentFields'
import { AmountTiles } from './AmountTiles'
import { CashPrice } from './CashPrice'
import { CTMFormStore } from './CTMFormStore'
import { isLocation } from './locations'

const CODES = Object.keys(cashLocations).filter(isLocation)

interface FieldsProps {
  order: CTMFormStore
}

/** Where the master gets the cash. */
const DeliveryFields = observer(function DeliveryFields({ order }: FieldsProps) {
  return (
    <Section title={translate('MS_Ruda_zi_Dariri_Details')}>
      <ServicePortField call={order.request.call} isSettled />
      <Spot at="location">
        <View style={styles.locations}>
          <ChoiceChips
            required
            title={translate('MS_Selected_Location')}
            chips={CODES.map((id) => ({
              id,
              name: translate(cashLocations[id]),
              isChosen: id === order.location,
            }))}
            onPress={order.selectLocation}
          />
        </View>
      </Spot>
    </Section>
  )
})

const VesselFields = observer(function VesselFields({ order }: FieldsProps) {
  const { request, vesselEmail, setVesselEmail } = order
  return (
    <Section title={translate('MS_Vessel_Details')}>
      <VesselField call={request.call} isKnown />
      <EtaField call={request.call} isDay />
      <Spot at="vesselEmail">
        <FieldRow
          required
          layout="above"
          frame="line"
          label={translate('MS_Vessel_Email')}
          placeholder={translate('MS_Key_in_vessel_email_address')}
          input={{
            value: vesselEmail,
            onChangeText: setVesselEmail,
            keyboardType: 'email-address',
            autoCapitalize: 'none',
          }}
        />
      </Spot>
    </Section>
  )
})

const Warranty = observer(function Warranty({ order }: FieldsProps) {
  const statement = translate('MS_I_warrant_that')
  return (
    <Spot at="warranty">
      <Section padded>
        <View style={styles.tip}>
          <Picture source={images.marineService.attention} size={16} />
          <Text style={styles.tipText}>{translate('MS_form_tips')}</Text>
        </View>
        <CheckBox checked={order.isAgreeUN} accessibilityLabel={statement} onPress={order.toggleWarranty}>
          <Text style={styles.statement}>
            <Text style={styles.mark}>* </Text>
            {statement}
          </Text>
        </CheckBox>
      </Section>
    </Spot>
  )
})

/** Orders cash for the master of a vessel, who gets it once it is paid. */
export default observer(function CTMForm({ navigation }: ScreenProps) {
  const order = useWritten(() => new CTMFormStore())
  const { amounts, request, payment } = order
  useRefresh(amounts.load, onOpen)
  const send = async () => {
    if (request.check.passes() && (await signedIn())) await request.send()
  }
  return (
    <RecordPage
      title={translate('MS_ruda_zi_dariri')}
      navigation={navigation}
      store={amounts}
      check={request.check}
      foot={
        <PriceFooterBar
          titles={[translate('MS_start_order')]}
          amountName={translate('lang_Total_Amount')}
          amountValue={payment.totalAmount}
          currency={payment.currency}
          footerButtonClick={send}
        />
      }
    >
      <Spot at="amount">
        <Section padded title={translate('MS_CTM_Amount')}>
          <Text style={styles.intro}>{translate('MS_Please_provide_below')}</Text>
          <AmountTiles order={order} />
        </Section>
      </Spot>
      <DeliveryFields order={order} />
      <VesselFields order={order} />
      <CallContact call={request.call} title={translate('MS_My_Details')} />
      <AgentFields agent={order.agent} />
      <CashPrice {...payment} />
      <Warranty order={order} />
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  intro: { ...textNormalGrey, marginBottom: AppDimens.space_small },
  locations: { paddingBottom: AppDimens.margin },
  tip: {
    marginBottom: AppDimens.space_min,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
  },
  tipText: { ...textSmallGrey, flex: 1 },
  statement: { ...textNormalBlack, flex: 1, lineHeight: 20 },
  mark: { color: AppColors.asteriskRed },
})
