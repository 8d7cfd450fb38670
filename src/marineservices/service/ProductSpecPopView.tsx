import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { ServiceDetails, ServicePort } from '../records'
import type { MarineServiceProductSpecStore } from './MarineServiceProductSpecStore'
import { ProductSpecSection } from './ProductSpecSection'
import { nameOfPort } from './servicePort'

interface ProductSpecPopViewProps {
  service: ServiceDetails
  port: ServicePort
  store: MarineServiceProductSpecStore
  /** What the button does. */
  action: string
  /** Its price is asked for, also where the catalogue has one. */
  isRfq: boolean
  onConfirm(): void
}

/** What can be chosen of a service, and what it then comes to. */
export const ProductSpecPopView = observer(function ProductSpecPopView({
  service: { serviceName, servicePicUrls, currency },
  port,
  store,
  action,
  isRfq,
  onConfirm,
}: ProductSpecPopViewProps) {
  return (
    <>
      <View style={styles.head}>
        <PlaceholderImage source={{ uri: servicePicUrls?.[0] }} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.name}>
            {serviceName}
          </Text>
          <View style={styles.port}>
            <CountryFlag code={port.countryCode} style={styles.flag} />
            <Text numberOfLines={1} style={styles.portName}>
              {nameOfPort(port)}
            </Text>
          </View>
        </View>
      </View>
      <ScrollView style={styles.choices} keyboardShouldPersistTaps="handled">
        <ProductSpecSection store={store} />
      </ScrollView>
      <ActionBar style={styles.foot} actions={[{ title: action, onPress: onConfirm }]}>
        {!isRfq && (
          <Text style={styles.total}>
            {translate('Total')}
            {'\n'}
            <Text style={styles.amount}>{money(store.getTotalPrice, currency)}</Text>
          </Text>
        )}
      </ActionBar>
    </>
  )
})

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    paddingHorizontal: AppDimens.margin,
    paddingBottom: AppDimens.space_min,
  },
  picture: { width: 64, height: 64, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  texts: { flex: 1, justifyContent: 'center', gap: AppDimens.space_6 },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  port: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { width: 20, height: 14 },
  portName: { ...textSmallGrey, flexShrink: 1 },
  choices: { flexGrow: 0, flexShrink: 1 },
  foot: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line, borderRadius: 0 },
  total: { ...textSmallGrey, minWidth: '35%' },
  amount: { ...cardTitle, color: AppColors.red },
})
