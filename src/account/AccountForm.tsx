import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { HeaderBar, type HeaderBarProps } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { PageContainer } from '@/components/page/PageContainer'

interface Props extends HeaderBarProps {
  children: ReactNode
}

/** The frame of the account's forms. They scroll above the keyboard, which leaves presses to the form. */
export const AccountForm = ({ children, ...header }: Props) => (
  <View style={styles.screen}>
    <HeaderBar {...header} />
    <PageContainer avoidKBcover style={styles.page}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
    </PageContainer>
  </View>
)

/** What a form is about, and what it asks for. */
export const Heading = ({ title, text }: { title?: string; text?: string }) => (
  <View style={styles.heading}>
    {title ? (
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    ) : null}
    {text ? <Text style={styles.text}>{text}</Text> : null}
  </View>
)

export const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TextButton
    buttonText={text}
    fontSize={AppDimens.font_size_normal}
    color={AppColors.baseColor}
    hitSlop={0}
    style={styles.link}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  page: { backgroundColor: AppColors.white },
  content: {
    flexGrow: 1,
    gap: AppDimens.space_min,
    paddingVertical: AppDimens.space_huge,
    paddingHorizontal: AppDimens.space_min,
  },
  heading: {
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.margin,
    marginBottom: AppDimens.space_min,
  },
  title: {
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  text: {
    fontSize: AppDimens.font_size_normal,
    lineHeight: AppDimens.font_size_normal * 1.45,
    color: AppColors.textLabel,
  },
  link: {
    minHeight: 44,
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: AppDimens.space_min,
  },
})
