/*
 * Draws the closing page of a flow from its route params: a picture with texts and an amount, then
 * recommended services, then whatever renderMore returns, all in one scrolling body above a foot
 * of buttons. The page knows no destination of its own; presses go to callbacks in the params.
 * Optional parts stay away when their param is missing, and leftButtonText decides whether the
 * foot has one button or two.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { BottomButton } from '@/components/buttons/BottomButton'
import { TextButton } from '@/components/buttons/TextButton'
import { RecommendedServices, type RecommendedServicesProps } from '@/components/display/RecommendedServices'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { EmptyView } from './EmptyView'
import { PageContainer } from './PageContainer'

/**
 * showBuTypeData is taken out because the page fills it from showBuType; biType, subModule and
 * entranceData go on unchanged.
 */
export interface SuccessParams extends Omit<RecommendedServicesProps, 'showBuTypeData'> {
  /** In the bar at the top. */
  header?: string
  icon?: PictureSource
  title?: string
  subtitle?: string
  /**
   * Works only together with hintText: either one without the other draws nothing.
   */
  showHint?: boolean
  hintText?: string
  /** What it comes to, with its currency. */
  amount?: string
  buttonText: string
  /**
   * Is handed this page's own navigation. The other press callbacks declare no argument, so they
   * must bring their own way on.
   */
  onButtonPress: (navigation: ScreenNavigation) => void
  /** A second way on, below the button. */
  lineText?: string
  onLinePress?: () => void
  /**
   * Missing counts as false, and hideLeft is then true.
   */
  showLeft?: boolean
  onLeftPress?: () => void
  /** The code of a business: the page then recommends what goes with it. */
  showBuType?: string
  /** Below all that: a question how it was, say. */
  renderMore?: () => ReactNode
}

/**
 * The text alone makes the second button appear; without onLeftButtonPress a press on it does
 * nothing.
 */
export interface OrderSuccessParams extends SuccessParams {
  /** A second button, at the left. */
  leftButtonText?: string
  onLeftButtonPress?: () => void
}

/** Something has been sent. Its button says where the user goes on. */
export default observer(function SendingEnquirySuccessScreen({
  route,
  navigation,
}: ScreenProps<OrderSuccessParams>) {
  // The default icon steps in when the param is missing. What is not taken out here stays in
  // `params`, the left button's text included.
  const { icon = images.icon.icon_success, title, subtitle, lineText, showBuType, ...params } = route.params
  const { leftButtonText } = params
  // The buttons and the link stand outside the ScrollView, so they keep their place however long
  // the content grows.
  return (
    <>
      <HeaderBar
        title={params.header}
        hideLeft={!params.showLeft}
        navigation={navigation}
        onLeftPress={params.onLeftPress}
      />
      <PageContainer style={styles.page}>
        <ScrollView contentContainerStyle={styles.content}>
          <EmptyView icon={icon} title={title} text={subtitle}>
            {params.showHint && params.hintText ? <Text style={styles.hint}>{params.hintText}</Text> : null}
            {params.amount && <Text style={styles.amount}>{params.amount}</Text>}
          </EmptyView>
          {showBuType && (
            <View style={styles.services}>
              <RecommendedServices
                showBuTypeData={showBuType}
                biType={params.biType}
                subModule={params.subModule}
                entranceData={params.entranceData}
              />
            </View>
          )}
          {params.renderMore && <View style={styles.more}>{params.renderMore()}</View>}
        </ScrollView>
        {leftButtonText ? (
          <ActionBar
            actions={[
              { title: leftButtonText, onPress: () => params.onLeftButtonPress?.() },
              { title: params.buttonText, onPress: () => params.onButtonPress(navigation) },
            ]}
          />
        ) : (
          <BottomButton title={params.buttonText} onPress={() => params.onButtonPress(navigation)} />
        )}
        {lineText && (
          <TextButton
            buttonText={lineText}
            color={AppColors.baseColor}
            style={styles.link}
            onPress={params.onLinePress}
          />
        )}
      </PageContainer>
    </>
  )
})

/**
 * The content grows to the height of the page, and the automatic margin of `more` then pushes that
 * part to its foot. When the content is longer than the page no room is left over, and it simply
 * follows the rest.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { flexGrow: 1 },
  hint: {
    paddingTop: AppDimens.space_small,
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    color: AppColors.textLabel,
  },
  amount: {
    paddingTop: AppDimens.space_small,
    textAlign: 'center',
    fontSize: AppDimens.font_size_huge,
    fontWeight: 'bold',
    color: AppColors.red,
  },
  services: { padding: AppDimens.space_small },
  more: { marginTop: 'auto', padding: AppDimens.space_small },
  link: { minHeight: 44, justifyContent: 'center', marginBottom: AppDimens.space_min },
})
