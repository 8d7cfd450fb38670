import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { Divider } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { openSheet } from '@/components/overlay/Sheet'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { ServiceLineItem } from '../request/ServiceLines'
import { openStandardService } from '../service/openStandardService'
import { nameOfPort, singapore } from '../service/servicePort'
import { ServiceCart } from './ServiceCart'
import { ServiceCartBar } from './ServiceCartBar'

interface CartProps {
  /** Away from the standard services, it shows the way there. */
  isProductDetails?: boolean
}

const CartLines = observer(function CartLines({ close, isProductDetails }: CartProps & { close(): void }) {
  const { lines } = ServiceCart
  const isEmpty = lines.length === 0
  useEffect(() => {
    if (isEmpty) close()
  }, [isEmpty, close])
  return (
    <>
      <View style={styles.head}>
        <Text style={styles.port}>{labelled(translate('MS_port_of_service'), nameOfPort(singapore()))}</Text>
        <TextButton
          buttonText={translate('lang_empty')}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          onPress={() => {
            close()
            void ServiceCart.empty()
          }}
        />
      </View>
      <ScrollView style={styles.lines} keyboardShouldPersistTaps="handled">
        {lines.map((line, index) => (
          <View key={`${line.id} ${line.priceKey}`}>
            {index > 0 && <Divider height={AppDimens.line} />}
            <ServiceLineItem
              line={line}
              most={line.isOnce ? 1 : undefined}
              onQuantity={(quantity) => ServiceCart.setQty(line, quantity)}
              onPress={() => {
                close()
                openStandardService(line)
              }}
              onDelete={() => void ServiceCart.remove(line)}
            />
          </View>
        ))}
      </ScrollView>
      <ServiceCartBar onCart={close} onLeave={close} isProductDetails={isProductDetails} />
    </>
  )
})

/** What is in the cart of services, over the page on which they were collected. */
export const openServiceCart = ({ isProductDetails }: CartProps = {}) =>
  openSheet((close) => <CartLines close={close} isProductDetails={isProductDetails} />, {
    title: translate('lang_My_Cart'),
  })

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: 32,
    paddingHorizontal: AppDimens.margin,
  },
  port: { ...textSmallGrey, flex: 1 },
  lines: { flexGrow: 0, flexShrink: 1 },
})
