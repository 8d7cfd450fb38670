/*
 * Fills the place of an empty list with a message, a button that leads to the request form, and,
 * if asked for, recommended services. It reads the service port itself, so callers need not pass
 * it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { EmptyView } from '@/components/page/EmptyView'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { MarineServicePortStore, nameOfPort } from '../service/servicePort'
import { RecommendedServicesSection } from './RecommendedServicesSection'

interface NoServicesProps {
  /** In place of saying that the port has none. */
  title?: string
  /**
   * Left out, it counts as false, and only the message and button show.
   */
  hasRecommended?: boolean
}

/** There is nothing of the kind: suppliers can be asked all the same. */
export const NoServices = observer(function NoServices({ title, hasRecommended }: NoServicesProps) {
  // Put in place of {0} in the default title; read inside an observer, so the name follows a
  // change of port.
  const portName = nameOfPort(MarineServicePortStore.selectPort)
  return (
    <View style={styles.page}>
      <EmptyView
        title={title ?? translate('MS_no_services_at').replace('{0}', portName)}
        text={translate('MS_find_the_service_you')}
        action={translate('MS_submit_rfq')}
        onAction={() => NavigationService.navigate('CustomServiceSupport')}
      />
      {hasRecommended && <RecommendedServicesSection />}
    </View>
  )
})

/**
 * Growing lets the page fill a taller container without limiting it when the recommended services
 * need more room.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1, padding: AppDimens.space_small } })
