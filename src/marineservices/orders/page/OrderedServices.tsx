/*
 * Lists the ordered services under a heading that carries the status tag, and below them what was
 * added later. The status is used twice: for the tag, and to tell `ServiceLines` whether the
 * services are still only asked for.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { StatusTag } from '@/kit/record/StatusTag'
import { ServiceLines } from '../../request/ServiceLines'
import { isOpen } from '../statuses'
import { statusTag } from '../statusTag'
import { AddedServices } from './AddedServices'
import type { OrderProps } from './parts'

/** Services of the catalogue, and what the supplier has had to add to them. */
export const OrderedServices = observer(function OrderedServices({ order }: OrderProps) {
  // Without additions the padded box is left out too, so no gap remains below the lines.
  // `serviceInfos` has no such default and must come with the order.
  const { serviceInfos, addedServices = [], paymentInfo } = order.details
  return (
    <Section title={translate('MS_cateogory')} end={<StatusTag {...statusTag(order.status)} />}>
      <ServiceLines lines={serviceInfos} currency={paymentInfo?.currency} isAsked={isOpen(order.status)} />
      {addedServices.length > 0 && (
        <View style={styles.added}>
          <AddedServices order={order} />
        </View>
      )}
    </Section>
  )
})

const styles = StyleSheet.create({
  added: { paddingHorizontal: AppDimens.space, paddingBottom: AppDimens.space_small },
})
