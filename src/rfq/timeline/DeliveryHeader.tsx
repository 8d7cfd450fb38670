import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { FormPage } from '@/components/forms/FormPage'
import { ListFailedFooter } from '@/components/lists/ListLoadingFooter'
import { AppDimens } from '@/components/look/AppDimens'
import type { DeliveryProps } from '../trade/Trade'

/** How the order gets to its buyer, in lines that deliver. */
export const DeliveryHeader = observer(function DeliveryHeader(props: DeliveryProps) {
  const { delivery } = props.timeline
  if (delivery?.state.isError) return <ListFailedFooter onPress={() => void delivery.state.load()} />
  return delivery?.draw(props)
})

/** Stands above the entries, and scrolls by itself where it is long. */
export const DeliveryNote = ({ children }: { children: ReactNode }) => (
  <FormPage style={styles.note} contentContainerStyle={styles.content}>
    {children}
  </FormPage>
)

const styles = StyleSheet.create({
  note: { flexGrow: 0, flexShrink: 1, maxHeight: '60%' },
  content: { padding: AppDimens.space_small, paddingBottom: 0 },
})
