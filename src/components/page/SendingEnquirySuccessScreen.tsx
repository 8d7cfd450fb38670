import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { EmptyView } from './EmptyView'
import { PageContainer } from './PageContainer'

export interface SuccessParams {
  icon?: PictureSource
  title?: string
  subtitle?: string
  showHint?: boolean
  hintText?: string
  buttonText: string
  onButtonPress: (navigation: ScreenNavigation) => void
  showLeft?: boolean
  onLeftPress?: () => void
}

/** Something has been sent. Its button says where the user goes on. */
export default observer(function SendingEnquirySuccessScreen({
  route,
  navigation,
}: ScreenProps<SuccessParams>) {
  const { icon = images.icon.icon_success, title, subtitle, ...params } = route.params
  return (
    <>
      <HeaderBar hideLeft={!params.showLeft} navigation={navigation} onLeftPress={params.onLeftPress} />
      <PageContainer style={styles.page}>
        <EmptyView icon={icon} title={title} text={subtitle} />
        {params.showHint && params.hintText ? <Text style={styles.hint}>{params.hintText}</Text> : null}
        <BottomButton title={params.buttonText} onPress={() => params.onButtonPress(navigation)} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  hint: {
    paddingHorizontal: AppDimens.space_huge,
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    color: AppColors.textLabel,
  },
})
