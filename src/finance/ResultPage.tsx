import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'

interface Props {
  /** Of the header; without it there is no title there. */
  header?: string
  /** Without it the header has no way back. */
  onLeftPress?: () => void
  title?: string
  text?: string
  button: string
  onPress: () => void
  children?: ReactNode
}

/** Says that something with money has been done, and what comes next. */
export const ResultPage = ({ header, onLeftPress, title, text, button, onPress, children }: Props) => (
  <>
    <HeaderBar title={header} hideLeft={!onLeftPress} onLeftPress={onLeftPress} />
    <PageContainer style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <EmptyView icon={images.payment.credit_submission_successful} title={title} text={text} />
        {children}
      </ScrollView>
      <BottomButton title={button} onPress={onPress} />
    </PageContainer>
  </>
)

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { flexGrow: 1, paddingBottom: AppDimens.space },
})
