import { Component, type ReactElement, type ReactNode, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { EmptyView } from '@/components/page/EmptyView'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'

/** A screen that fails takes only itself down: it says so and leads back. The first screen tries again. */
class ErrorBoundary extends Component<{ children: ReactNode }, { isBroken: boolean }> {
  state = { isBroken: false }

  static getDerivedStateFromError = () => ({ isBroken: true })

  componentDidCatch(error: Error) {
    UsageReporter.onScriptError(error)
  }

  leave = () => {
    this.setState({ isBroken: false })
    NavigationService.goBack()
  }

  render() {
    if (!this.state.isBroken) return this.props.children
    return (
      <View style={styles.whole} testID="broken-screen">
        <EmptyView failed action={translate('lang_Review_Back')} onAction={this.leave} />
      </View>
    )
  }
}

/** What stands around every screen: its code may still load, and it may fail. */
export const screenBoundary = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary>
    <Suspense fallback={<Spinner style={styles.whole} />}>{children}</Suspense>
  </ErrorBoundary>
)

const styles = StyleSheet.create({ whole: { flex: 1, backgroundColor: AppColors.background } })
