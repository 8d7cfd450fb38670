/*
 * Shows companies with ticks and a search bar, for screens that load and group them in their own
 * way. The caller owns the CompanyChoice, the load and the sections; the page writes search text
 * and ticks to the choice and draws the sections it is given. It does not filter by the text
 * itself, so the caller must pass sections that already follow the search. Confirm gives the
 * ticked companies to the callback in the route params through handBack.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Divider } from '@/components/display/Divider'
import { SuppliersItem } from '@/components/forms/suppliers/SuppliersItem'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { type Section, SectionHead, SectionIndexList } from '@/components/lists/SectionIndexList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { NoResultView, RequestErrorView } from '@/components/page/EmptyView'
import type { Loaded } from '@/components/page/Loaded'
import { notThere } from '@/components/page/notThere'
import { PageContainer } from '@/components/page/PageContainer'
import type { SupplierChoice } from '@/core/api/rfq'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { handBack } from '../handBack'
import type { CompanyChoice, CompanyChoiceParams } from './CompanyChoice'

export interface CompanyPageProps extends ScreenProps<CompanyChoiceParams> {
  title: string
  choice: CompanyChoice
  /**
   * Only the course of the load is needed here, since the companies themselves arrive in the
   * sections.
   */
  answer: Pick<Loaded<[], unknown>, 'load' | 'status' | 'isLoading' | 'isError' | 'errorMessage'>
  /** Under a heading, or without one where the key is empty. */
  sections: Section<SupplierChoice>[]
  /**
   * Stands below the list, and is left out while no section has a company.
   */
  foot?: ReactNode
}

/** Companies to tick. The header counts them, and hands them back. */
export const CompanyPage = observer(function CompanyPage(props: CompanyPageProps) {
  const { title, navigation, route, choice, answer, foot } = props
  const { load, isError, errorMessage } = answer
  // Loads on mount, and again if load becomes another function, so the caller must pass a stable
  // one. The void keeps the result from being taken for a cleanup function.
  useEffect(() => void load(), [load])

  // With a search text, pulling down only clears the search and requests nothing; a pull without
  // one loads again.
  const refresh = () => (choice.text ? choice.search('') : void load())
  // A search can empty a section, whose heading would otherwise stand over nothing. With no
  // section left, the list shows its empty view.
  const sections = props.sections.filter(({ data }) => data.length > 0)
  const { naviCbFun, preStore } = route.params
  const { selected } = choice
  // The callback gets a copy of the ticked list, so ticks changed later do not alter what the form
  // received.
  const confirm = () => {
    // An empty choice is held back only if nobody was chosen before and the answer is not there
    // yet. Where companies were chosen before, unticking them all is a change of its own and is
    // handed back even during a load.
    const awaited = choice.isBlank && notThere(answer)
    if (awaited) Toast.info(awaited)
    else handBack(navigation, () => naviCbFun?.([...selected.list], preStore))
  }
  return (
    <>
      <HeaderBar
        title={title}
        navigation={navigation}
        rightText={`${translate('lang_Confirm')} (${selected.length})`}
        onRightPress={confirm}
      />
      <PageContainer avoidKBcover>
        <SearchInputBar
          hint={translate('lang_search')}
          value={choice.text}
          searchDelay={300}
          onValueChange={choice.search}
        />
        <SectionIndexList
          sections={sections}
          keyOf={({ id }) => id}
          renderSectionHeader={({ key }) => (key ? <SectionHead title={key} /> : null)}
          renderItem={(company) => (
            <View style={styles.row}>
              <SuppliersItem
                itemPress
                item={company}
                // Those chosen before come back without their stars.
                under={company.rating === undefined ? null : undefined}
                isCheck={choice.isChosen(company)}
                disable={choice.isFixed(company)}
                onPress={() => choice.toggle(company)}
              />
            </View>
          )}
          separator={<Divider />}
          sticky={false}
          refreshing={answer.status === 'loading'}
          onRefresh={refresh}
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          empty={
            isError ? <RequestErrorView title={errorMessage} onPress={() => void load()} /> : <NoResultView />
          }
        />
        {sections.length > 0 && foot}
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  list: { backgroundColor: AppColors.background },
  row: { paddingHorizontal: AppDimens.margin, backgroundColor: AppColors.white },
})
