import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'

interface Props {
  /** Of the header; without it there is no title there. */
  header?: string
  /** Without it the header has no way back. */
  onLeftPress?: () => void
  icon?: PictureSource
  title?: string
  text?: string
  button: string
  onPress: () => unknown
  /** Stands under the texts. */
  children?: ReactNode
}

/** Says that something with money has been done, and what comes next. */
export const ResultPage = ({
  header,
  onLeftPress,
  icon = images.payment.credit_submission_successful,
  title,
  text,
  button,
  onPress,
  children,
}: Props) => (
  <>
    <HeaderBar title={header} hideLeft={!onLeftPress} onLeftPress={onLeftPress} />
    <PageContainer style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <EmptyView icon={icon} title={title} text={text} style={styles.texts} />
        {children}
      </ScrollView>
      <BottomButton title={button} onPress={onPress} />
    </PageContainer>
  </>
)

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { flexGrow: 1, justifyContent: 'center', paddingBottom: AppDimens.space_huge },
  texts: { flexGrow: 0, paddingBottom: AppDimens.space_min },
})
