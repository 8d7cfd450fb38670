import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Divider } from '@/components/display/Divider'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { lowestPrice } from '../prices'
import type { ServiceDetails, ServicePort } from '../records'
import { ServicePortChip } from './ServicePortChip'
import { nameOfPort } from './servicePort'

interface ServiceBasicsProps {
  service: ServiceDetails
  /** Where it is always. Otherwise the user can choose. */
  port?: ServicePort
}

/** What it is called, from what price on it is to be had, and where. */
export const ServiceBasics = observer(function ServiceBasics({ service, port }: ServiceBasicsProps) {
  const { serviceName, currency, uom, isRfq } = service
  return (
    <Section>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.name}>
          {serviceName}
        </Text>
        <MSProductPriceComponent
          isDef
          isRFQ={isRfq !== 0}
          Style={styles.price}
          price={lowestPrice(service)}
          {...{ currency, uom }}
        />
      </View>
      <Divider height={AppDimens.line} />
      <View style={styles.port}>
        <Text style={textNormalGrey}>{translate('lang_Port')}</Text>
        {port ? <Text style={textNormalBlack}>{nameOfPort(port)}</Text> : <ServicePortChip />}
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  texts: { gap: AppDimens.space_min, padding: AppDimens.margin },
  name: { ...cardTitle, lineHeight: 22 },
  price: { fontSize: AppDimens.font_size_big },
  port: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
    minHeight: 48,
    paddingHorizontal: AppDimens.margin,
  },
})
