/*
 * Loads a handful of recommended services for the current port and shows them as wrapping tiles
 * under a heading. Every mounted section has a store of its own, filled on opening and again when
 * the port changes. It takes no room until there is something to show, so callers can place it
 * without checking first.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { MarineServiceApi } from '../MarineServiceApi'
import { ServiceTile } from '../service/ServiceTile'
import { MarineServicePortStore, onServicePort } from '../service/servicePort'

/**
 * Asks for the first page of six and nothing after it; no services are excluded.
 */
const loadRecommended = (portId: string) =>
  MarineServiceApi.msRecommend({ excludeIds: [], portId, pagination: { pageIndex: 1, pageSize: 6 } })

/** What others order at the service port, for whoever has found nothing, or not searched yet. */
export const RecommendedServicesSection = observer(function RecommendedServicesSection() {
  const [recommended] = useState(() => new Loaded(loadRecommended))
  // The port is read when the load runs, not when the section is made, so a refresh asks for the
  // port chosen by then.
  useRefresh(() => recommended.load(MarineServicePortStore.selectPort.portId), onOpen, onServicePort)
  const services = recommended.data?.data ?? []
  // Covers both an answer not yet there and an empty one: the heading never stands alone.
  if (services.length === 0) return null
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={cardTitle}>
        {translate('MS_Recommended_Services')}
      </Text>
      <View style={styles.tiles}>
        {services.map((service) => (
          <ServiceTile key={service.id} service={service} />
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  section: { gap: AppDimens.space_small },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_small },
})
