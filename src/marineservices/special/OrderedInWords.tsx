/*
 * Shows one order in the words of its remarks, under a heading that carries the tag of its status,
 * with the added services below. Being an observer, it renders again when observable data that it
 * reads from the order changes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { StatusTag } from '@/kit/record/StatusTag'
import { AddedServices } from '../orders/page/AddedServices'
import type { OrderProps } from '../orders/page/parts'
import { statusTag } from '../orders/statusTag'

/** What was asked for, as the buyer has described it. */
export const OrderedInWords = observer(function OrderedInWords({ order }: OrderProps) {
  return (
    <Section
      padded
      title={translate('MS_service_name_and_details')}
      end={<StatusTag {...statusTag(order.status)} />}
    >
      <Text style={styles.text}>{order.details.orderInfo.remarks}</Text>
      <AddedServices order={order} />
    </Section>
  )
})

/**
 * `lineHeight` has to follow the spread: the later property wins over one of the same name in
 * `textNormalBlack`.
 */
const styles = StyleSheet.create({ text: { ...textNormalBlack, lineHeight: 20 } })
