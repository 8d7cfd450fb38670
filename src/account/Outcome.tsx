import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { footStyles } from '@/components/buttons/ActionBar'
import { Button, type ButtonProps } from '@/components/buttons/Button'
import { HeaderBar, type HeaderBarProps } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { PageContainer } from '@/components/page/PageContainer'

interface Props {
  header: HeaderBarProps
  /** Stands above it all. */
  top?: ReactNode
  picture: PictureSource
  title?: string
  children?: ReactNode
  /** Below each other at the foot. */
  buttons: readonly Pick<ButtonProps, 'title' | 'theme' | 'disabled' | 'onPress'>[]
}

/** Tells how something has gone, and what can be done next. */
export const Outcome = ({ header, top, picture, title, children, buttons }: Props) => (
  <View style={styles.screen}>
    <HeaderBar {...header} />
    <PageContainer style={styles.page}>
      {top}
      <ScrollView contentContainerStyle={styles.content}>
        <Picture source={picture} style={styles.picture} />
        {title ? <OutcomeTitle>{title}</OutcomeTitle> : null}
        {children}
      </ScrollView>
      <View style={[footStyles.room, styles.foot]}>
        {buttons.map((button) => (
          <Button key={button.title} {...button} style={footStyles.button} />
        ))}
      </View>
    </PageContainer>
  </View>
)

export const OutcomeTitle = ({ children }: { children: ReactNode }) => (
  <Text accessibilityRole="header" style={styles.title}>
    {children}
  </Text>
)

export const OutcomeText = ({ children }: { children: ReactNode }) => (
  <Text style={styles.text}>{children}</Text>
)

export const Highlight = ({ children }: { children: ReactNode }) => (
  <Text style={styles.highlight}>{children}</Text>
)

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { backgroundColor: AppColors.white },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_small,
    padding: AppDimens.space_huge,
  },
  picture: { width: AppDimens.MySize(160), height: AppDimens.MySize(120) },
  title: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  text: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    lineHeight: AppDimens.font_size_normal * 1.5,
    color: AppColors.textLabel,
  },
  highlight: { fontWeight: AppDimens.weight_600, color: AppColors.baseColor },
  foot: { gap: AppDimens.space_min },
})
