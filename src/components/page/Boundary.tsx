import { observer } from 'mobx-react-lite'
import { Component, type ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'

interface BoundaryProps {
  children: ReactNode
  /**
   * Of a row: what it draws. It is tried again whenever its list is drawn: its place may have another record by then, or
   * the same one be whole.
   */
  record?: unknown
  /** What stands in the place of the fault; by default one line, as for a row. */
  renderFailed?: (retry: () => void) => ReactNode
  onFail?: () => void
}

interface BoundaryState {
  isBroken: boolean
  children: ReactNode
}

/** What cannot be drawn takes only itself down. */
export class Boundary extends Component<BoundaryProps, BoundaryState> {
  state: BoundaryState = { isBroken: false, children: this.props.children }
  private reported?: unknown

  static getDerivedStateFromError = () => ({ isBroken: true })

  static getDerivedStateFromProps = ({ record, children }: BoundaryProps, last: BoundaryState) =>
    !record || children === last.children ? null : { isBroken: false, children }

  componentDidCatch(error: Error) {
    const { record, onFail } = this.props
    if (!record || record !== this.reported) UsageReporter.onScriptError(error)
    this.reported = record
    onFail?.()
  }

  retry = () => this.setState({ isBroken: false })

  render() {
    const { children, renderFailed = () => <BrokenRow /> } = this.props
    return this.state.isBroken ? renderFailed(this.retry) : children
  }
}

const BrokenRow = observer(() => (
  <Text testID="broken-row" style={styles.row}>
    {translate('lang_cannot_be_shown')}
  </Text>
))

const styles = StyleSheet.create({
  row: { padding: AppDimens.space_small, fontSize: AppDimens.font_size_normal, color: AppColors.textLabel },
})
