import { observer } from 'mobx-react-lite'
import { Component, type ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'

interface BoundaryProps {
  children: ReactNode
  /** The record that is drawn. Lists use the view of one row for the next: with another record, it is tried again. */
  record?: unknown
  /** What stands in the place of the fault; by default one line, as for a row. */
  renderFailed?: (retry: () => void) => ReactNode
  onFail?: () => void
}

interface BoundaryState {
  isBroken: boolean
  record?: unknown
}

/** What cannot be drawn takes only itself down. */
export class Boundary extends Component<BoundaryProps, BoundaryState> {
  state: BoundaryState = { isBroken: false, record: this.props.record }

  static getDerivedStateFromError = () => ({ isBroken: true })

  static getDerivedStateFromProps = ({ record }: BoundaryProps, last: BoundaryState) =>
    record === last.record ? null : { isBroken: false, record }

  componentDidCatch(error: Error) {
    UsageReporter.onScriptError(error)
    this.props.onFail?.()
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
