import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { once } from '@/common/once'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { PictureRow } from '@/components/display/PictureRow'
import { HeaderBar } from '@/components/header/HeaderBar'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { borderBottomLine, textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { addToCart } from '../cart/addToCart'
import { openServiceCart } from '../cart/openServiceCart'
import { ServiceCart } from '../cart/ServiceCart'
import { ServiceCartBar } from '../cart/ServiceCartBar'
import type { ServiceSummary } from '../records'
import { CallUsButton } from '../service/CallUsButton'
import { openStandardService } from '../service/openStandardService'
import { pictureOf } from '../service/pictureOf'
import { onServicePort } from '../service/servicePort'
import { StandardServicesStore } from './StandardServicesStore'

const add = once(addToCart)

/** Services at fixed prices, of which several make one order. They are always those of Singapore. */
export default observer(function StandardServicesScreen({ navigation }: ScreenProps) {
  const { bottom } = useSafeAreaInsets()
  useRefresh(StandardServicesStore.getProductList, onOpen, onServicePort, onSignIn)
  useRefresh(ServiceCart.load, onOpen, onReconnect, onReturn(navigation))
  return (
    <>
      <HeaderBar title={translate('MS_standard_services_2')} navigation={navigation} />
      <View style={styles.port}>
        <Text style={textNormalGrey}>{translate('MS_port_of_service')}</Text>
        <Text style={textNormalBlack}>{translate('lang_Singapore')}</Text>
      </View>
      <PageContainer safeArea={false}>
        <LoadState store={StandardServicesStore.loaded}>
          {(data) => (
            <List<ServiceSummary>
              data={data}
              keyExtractor={({ id }) => id}
              contentContainerStyle={styles.list}
              renderItem={({ item }) => <StandardService service={item} />}
            />
          )}
        </LoadState>
        <CallUsButton />
      </PageContainer>
      <View style={[styles.cart, { paddingBottom: bottom }]}>
        <ServiceCartBar onCart={openServiceCart} />
      </View>
    </>
  )
})

const StandardService = observer(function StandardService({ service }: { service: ServiceSummary }) {
  const { serviceName, price, currency, uom, isRfq } = service
  return (
    <View style={styles.card}>
      <Touchable onPress={() => openStandardService(service)}>
        <PictureRow picture={pictureOf(service)} title={serviceName}>
          <MSProductPriceComponent
            isDef
            isRFQ={isRfq !== 0}
            Style={styles.price}
            {...{ price, currency, uom }}
          />
        </PictureRow>
      </Touchable>
      <ImageButton
        accessibilityLabel={`${translate('lang_addToCart')}: ${serviceName}`}
        icon={images.details.addToCart}
        imageStyle={styles.icon}
        hitSlop={6}
        style={styles.add}
        onPress={() => void add(service)}
      />
    </View>
  )
})

const SIDE = 36

const styles = StyleSheet.create({
  port: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: AppDimens.space,
    backgroundColor: AppColors.white,
    ...borderBottomLine,
  },
  // The last one can be scrolled clear of the telephone.
  list: { paddingTop: AppDimens.space_small, paddingBottom: 60 },
  card: {
    marginHorizontal: AppDimens.space_small,
    marginBottom: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  // Beside the button.
  price: { paddingRight: SIDE },
  add: {
    position: 'absolute',
    right: AppDimens.space_small,
    bottom: AppDimens.space_small,
    alignItems: 'center',
    justifyContent: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    backgroundColor: AppColors.lightBlue,
  },
  icon: { width: 20, height: 20 },
  cart: { backgroundColor: AppColors.white },
})
