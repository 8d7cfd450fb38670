import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { Divider } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ServiceLineItem } from '../request/ServiceLines'
import { ServiceCart } from './ServiceCart'
import { ServiceCartBar } from './ServiceCartBar'

const CartLines = observer(function CartLines({ close }: { close(): void }) {
  const { lines } = ServiceCart
  return (
    <>
      <TextButton
        buttonText={translate('lang_empty')}
        color={AppColors.baseColor}
        fontSize={AppDimens.font_size_normal}
        style={styles.empty}
        onPress={() => {
          close()
          void ServiceCart.empty()
        }}
      />
      <ScrollView style={styles.lines} keyboardShouldPersistTaps="handled">
        {lines.map((line, index) => (
          <View key={`${line.id} ${line.priceKey}`}>
            {index > 0 && <Divider height={AppDimens.line} />}
            <ServiceLineItem
              line={line}
              onQuantity={line.isOnce ? undefined : (quantity) => ServiceCart.setQty(line, quantity)}
              onPress={() => {
                close()
                NavigationService.navigate('MarineProductDetailScreenNew', { id: line.id })
              }}
              onDelete={() => {
                if (lines.length === 1) close()
                void ServiceCart.remove(line)
              }}
            />
          </View>
        ))}
      </ScrollView>
      <ServiceCartBar onCart={close} onOrder={close} />
    </>
  )
})

/** What is in the cart of services, over the page on which they were collected. */
export const openServiceCart = () =>
  openSheet((close) => <CartLines close={close} />, { title: translate('lang_My_Cart') })

const styles = StyleSheet.create({
  empty: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: AppDimens.margin,
  },
  lines: { flexGrow: 0, flexShrink: 1 },
})
