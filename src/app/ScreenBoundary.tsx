import { type ReactElement, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { Boundary } from '@/components/page/Boundary'
import { EmptyView } from '@/components/page/EmptyView'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Page } from '@/platform/pages'

/** The first screen has nothing under it to go back to: it is drawn again. */
const leave = (retry: () => void) =>
  NavigationService.getRouteKeys().length > 1 ? NavigationService.goBack() : retry()

const renderFailed = (retry: () => void) => (
  <View style={styles.whole} testID="broken-screen">
    <EmptyView failed action={translate('lang_Review_Back')} onAction={() => leave(retry)} />
  </View>
)

/** What stands around every screen: its code may still load, and it may fail. */
export const screenBoundary = ({ children }: { children: ReactElement }) => (
  <Page>
    <Boundary renderFailed={renderFailed}>
      <Suspense fallback={<Spinner style={styles.whole} />}>{children}</Suspense>
    </Boundary>
  </Page>
)

const styles = StyleSheet.create({ whole: { flex: 1, backgroundColor: AppColors.background } })
