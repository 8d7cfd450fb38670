import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { AppColors } from '../look/AppColors'
import { AppDimens, width } from '../look/AppDimens'
import { homeTitle } from '../look/CommonStyles'
import { Picture, type PictureSource } from '../look/Picture'
import { PlaceholderImage } from '../named/PlaceholderImage'
import { HeaderBar } from './HeaderBar'

export interface ImageHeaderProps {
  /** An address, or a picture of the application. */
  background?: string | PictureSource
  /** Stands there without one, and until it has loaded. */
  placeholder?: PictureSource
  height: number
  title?: string
  /** Between the way back and the title. */
  Children?: ReactNode
  goBackText?: string
  /** Called before it goes back. */
  backButtonPress?(): void
}

/** A header over a picture. */
export const ImageHeader = observer(function ImageHeader({
  background,
  placeholder,
  height,
  title,
  Children,
  goBackText,
  backButtonPress,
}: ImageHeaderProps) {
  const picture = typeof background === 'string' ? undefined : (background ?? placeholder)
  const goBack = () => {
    backButtonPress?.()
    NavigationService.goBack()
  }
  return (
    <View style={[styles.frame, { height }]}>
      {typeof background === 'string' ? (
        <PlaceholderImage source={background} placeholder={placeholder} style={StyleSheet.absoluteFill} />
      ) : (
        picture && <Picture source={picture} contentFit="cover" style={StyleSheet.absoluteFill} />
      )}
      <HeaderBar
        title={goBackText}
        alignCenter={false}
        titleTextStyle={styles.back}
        containerStyle={styles.bar}
        onLeftPress={goBack}
      />
      {Children}
      {title && (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', width, backgroundColor: AppColors.darkBlue },
  bar: { backgroundColor: AppColors.transparent },
  back: { textAlign: 'left', fontSize: AppDimens.font_size_normal },
  title: { ...homeTitle, paddingHorizontal: AppDimens.space, color: AppColors.white },
})
