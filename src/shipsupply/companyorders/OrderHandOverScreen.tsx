import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import type { OwnOrderParams } from './DeliveryFormScreen'
import { HandOverForm } from './HandOverForm'
import { DeliverTo, OrderHead } from './OrderParts'

/** A seller says when a paid order leaves, or when it arrives. */
export default observer(function OrderHandOverScreen({ navigation, route }: ScreenProps<OwnOrderParams>) {
  const { id } = route.params
  const form = useWritten(() => new HandOverForm())
  const { order, check, isPickup } = form
  useNothingLeft(order.data !== undefined && order.data.status !== 'PAING')
  useEffect(() => void order.load(id, false), [order, id])
  const submit = async () => {
    if (!(await form.submit())) return
    Toast.success(translate('security_verify_success'))
    navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('SS_co_hand_over')}
      navigation={navigation}
      store={order}
      check={check}
      foot={({ status }) =>
        status === 'PAING' && <ActionBar actions={[{ title: translate('lang_submit'), onPress: submit }]} />
      }
    >
      {(record) => (
        <>
          <OrderHead order={record} isBuyer={false} />
          {record.status === 'PAING' && (isPickup ? <Pickup form={form} /> : <OwnDelivery form={form} />)}
          <DeliverTo order={record} />
        </>
      )}
    </RecordPage>
  )
})

const TIME = 'HH:mm'

const Pickup = observer(function Pickup({ form }: { form: HandOverForm }) {
  return (
    <Section title={translate('Pickup_Window')}>
      <Text style={styles.note}>{translate('When_package_is_ready_msg')}</Text>
      <Spot at="day">
        <DateRow
          required
          label={translate('SS_co_pickup_date')}
          date={form.day}
          onDate={form.setDay}
          min={new Date(serverTime())}
        />
      </Spot>
      <Pair>
        <Spot at="ready">
          <DateRow
            required
            mode="time"
            pattern={TIME}
            label={translate('Ready_Time')}
            date={form.ready}
            onDate={form.setReady}
          />
        </Spot>
        <Spot at="close">
          <DateRow
            required
            mode="time"
            pattern={TIME}
            label={translate('Close_Time')}
            date={form.close}
            onDate={form.setClose}
          />
        </Spot>
      </Pair>
      <Text style={styles.note}>{translate('Note_Please_set_at_least_120_msg')}</Text>
    </Section>
  )
})

const OwnDelivery = observer(function OwnDelivery({ form }: { form: HandOverForm }) {
  return (
    <Section title={translate('Delivery_Date')}>
      <Spot at="day">
        <DateRow
          required
          label={translate('lang_Timeline_Est_Delivery_Date')}
          date={form.day}
          onDate={form.setDay}
          min={new Date(serverTime())}
        />
      </Spot>
      <FieldRow
        layout="above"
        label={translate('Way_Bill_No')}
        placeholder={translate('HM_tool_valuator_form_enter')}
        input={{ value: form.wayBillNumber, onChangeText: form.setWayBillNumber }}
      />
    </Section>
  )
})

const styles = StyleSheet.create({
  note: { ...textSmallGrey, paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
})
