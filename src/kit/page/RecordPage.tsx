import { observer } from 'mobx-react-lite'
import { type ReactNode, useContext, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { TermsAgreementCheckbox, type TermsStore } from '@/account'
import type { Check } from '@/components/forms/Check'
import { FormPage } from '@/components/forms/FormPage'
import { HeaderBar, type HeaderBarProps } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { LoadState, type LoadStateProps } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { pullToRefresh, useSpinner } from '@/components/page/spinner'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { FormCheck } from '../form/Spot'
import { SectionTabs, type SectionTabsProps } from './SectionTabs'

export interface RecordBodyProps<Data> {
  navigation: Pick<ScreenNavigation, 'goBack' | 'addListener'>
  /** Most often a `Loaded`. The page waits for its record, and offers to load again when that failed. */
  store?: LoadStateProps<Data>['store']
  /** For a form that can do without the record: stands in for it once the call has failed. */
  blank?: Data
  /** Runs when the page is pulled down. Without it the store loads again, unless something is typed on the page. */
  onRefresh?: () => unknown
  /** Of what can be typed on the page. */
  check?: Check
  /** For forms that guests may send, or that ask everybody to agree. */
  terms?: TermsStore
  /** Stays below what scrolls, once there is a record. */
  foot?: ReactNode | ((record: Data) => ReactNode)
  /** Of what scrolls, as for a picture that reaches the edges. */
  contentStyle?: StyleProp<ViewStyle>
  /** Of a long page, with tabs that lead to them. They stand in place of the children. */
  sections?: SectionTabsProps['sections']
  topButton?: boolean
  children?: ReactNode | ((record: Data) => ReactNode)
}

const READY = { isLoading: false, isError: false, isEmpty: false, reload() {} }

const drawn = <Data,>(part: RecordPageProps<Data>['children'], record: Data) =>
  typeof part === 'function' ? part(record) : part

/** What scrolls, and the foot: a page under tabs, whose header is above them. */
export const RecordBody = observer(function RecordBody<Data>({
  store,
  blank,
  onRefresh,
  check,
  terms,
  foot,
  contentStyle,
  sections,
  topButton,
  children,
  navigation,
}: RecordBodyProps<Data>) {
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  const [isPulled, setPulled] = useState(false)
  const isSpinning = useSpinner(isPulled)
  const reload = onRefresh ?? (check ? undefined : store?.reload)
  const refresh = async () => {
    setPulled(true)
    await reload?.()
    setPulled(false)
  }
  const refreshControl = pullToRefresh(isSpinning, reload && (() => void refresh()))
  const hasTerms = terms && (terms.asksAll || !currentUser.isLogin)
  return (
    <PageContainer safeArea={false}>
      <LoadState store={store ?? READY} blank={blank}>
        {(record) => {
          const atFoot = drawn(foot, record)
          const look = (hasTerms || Boolean(atFoot)) && styles.foot
          return (
            <>
              <FormCheck value={check}>
                {sections ? (
                  <SectionTabs sections={sections} topButton={topButton} refreshControl={refreshControl} />
                ) : (
                  <FormPage refreshControl={refreshControl}>
                    <View style={[styles.content, contentStyle]}>{drawn(children, record)}</View>
                  </FormPage>
                )}
              </FormCheck>
              <View style={[look, { paddingBottom: bottom }]}>
                {hasTerms && (
                  <TermsAgreementCheckbox
                    navigation={navigation}
                    visible={terms.visible}
                    callBack={terms.setAgree}
                  />
                )}
                {atFoot}
              </View>
            </>
          )
        }}
      </LoadState>
    </PageContainer>
  )
}) as <Data>(props: RecordBodyProps<Data>) => ReactNode

export type RecordPageProps<Data> = RecordBodyProps<Data> & Omit<HeaderBarProps, 'style' | 'navigation'>

/** A form, or the page of one record: its header, what scrolls, and the foot. */
export const RecordPage = <Data,>(props: RecordPageProps<Data>) => (
  <>
    <HeaderBar {...props} />
    <RecordBody {...props} />
  </>
)

const styles = StyleSheet.create({
  content: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  foot: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
})
