/*
 * Draws ports or countries in lettered sections, with historical and popular rows above them, and
 * reports what is pressed. Rows are generic: the key props name the fields to read, and `draw`
 * turns a row into a `FlagRow` wherever it stands. A press goes either to
 * `multipleSelectedCallback` or, for a single choice, through `choose`. The list keeps no
 * selection of its own, so a mark changes only when the caller passes other props or changes
 * observed state.
 */
import { observer } from 'mobx-react-lite'
import { type ReactElement, useContext } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Spinner } from '@/components/display/Spinner'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PicturesLater } from '@/components/look/PicturesLater'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { type Section, SectionIndexList } from '../lists/SectionIndexList'
import { FlagRow } from './FlagRow'

/** A spinner in place of a list that is still loading. */
export const DEFAULT_EMPTY_VIEW = <Spinner size="large" style={{ flexGrow: 1 }} />

export interface PortSectionListProps<Row> {
  sections: Section<Row>[]
  /** The fields that a row is told apart by, shows as its two lines, at its end, as its price and as its flag. */
  idKey?: string
  itemTextKey?: string
  itemTextZHKey?: string
  itemSubTextKey?: string
  itemPriceKey?: string
  countryCodeKey?: string
  indexArray?: readonly { key: string }[]
  /** These stand above the sections, under headings of their own. */
  historicalPorts?: readonly Row[]
  hotData?: readonly Row[]
  popularSectionTitle?: string
  allTitle?: string
  hideListHeaderComponent?: boolean
  /** With `showListHeaderComponent` it takes their place. */
  ListHeaderComponent?: () => ReactElement
  showListHeaderComponent?: boolean
  /** What was searched for: the rows show where they match, without headings. */
  searchKey?: string
  stickySectionHeadersEnabled?: boolean
  /** With `setRenderItem`, draws the rows. */
  renderItem?: (row: Row, index: number) => ReactElement
  setRenderItem?: boolean
  /** A choice of one, marked in the list. */
  checkCallBack?: (row: Row, id: string, sections: Section<Row>[]) => void
  /**
   * Counts only together with `checkCallBack`; otherwise `selectId` decides the mark.
   */
  selecetdItemId?: string
  /** A choice of one, which then goes back. */
  selectCallBack?: (row: Row, index: number, section?: Section<Row>) => void
  selectId?: string
  navigation?: Pick<ScreenNavigation, 'goBack'>
  /** A choice of several. One that is `checkedDisabled` stays. */
  multipleSelected?: boolean
  selectedItems?: readonly Row[]
  /**
   * `wasSelected` is the state before the press: true means that the row was among `selectedItems`
   * and is now to be taken out.
   */
  multipleSelectedCallback?: (row: Row, wasSelected: boolean) => void
  /** What shows without any sections. */
  hiddenEmptyView?: boolean
  /**
   * Used only when `hiddenEmptyView` is true; with that flag and no view, nothing shows. Without
   * the flag the built-in "no result" view takes its place.
   */
  emptyView?: ReactElement
  /**
   * Replaces the safe area inset at the bottom instead of adding to it: with an inset of 34, a
   * padding of 10 gives 10, and 0 gives 0.
   */
  otherProps?: { paddingBottom?: number }
}

type Fields = Record<string, string | undefined>

/** Ports or countries under letters, with their flags. */
export const PortSectionList = observer(function PortSectionList<Row extends object>({
  sections,
  idKey = 'id',
  itemTextKey = 'name',
  itemTextZHKey = 'nameZh',
  itemSubTextKey = '',
  itemPriceKey = '',
  countryCodeKey = 'iso',
  searchKey = '',
  historicalPorts = [],
  hotData = [],
  popularSectionTitle = translate('lang_use_countries_regions'),
  ...props
}: PortSectionListProps<Row>) {
  // Read from the context because the library's hook throws without a provider; here the inset
  // falls back to 0.
  const bottom = useContext(SafeAreaInsetsContext)?.bottom ?? 0
  // Ids are compared as text, so a numeric 7 equals a chosen "7". The field must be present and
  // unique among the rows, as the id also serves as the list key.
  const idOf = (row: Row) => String((row as Fields)[idKey])

  // When both callbacks are set, both run. `checkCallBack` comes first and gets the row itself;
  // `selectCallBack` gets a shallow copy, so setting a field on it leaves the listed row alone.
  // Only the second one leads back.
  const choose = (row: Row, index: number, section?: Section<Row>) => {
    props.checkCallBack?.(row, idOf(row), sections)
    if (!props.selectCallBack) return
    props.selectCallBack({ ...row }, index, section)
    props.navigation?.goBack()
  }
  // Rows of the historical and popular groups come through here too, without a section and with an
  // index counted inside their own group.
  const draw = (row: Row, index: number, section?: Section<Row>) => {
    if (props.setRenderItem && props.renderItem) return props.renderItem(row, index)
    const fields = row as Fields
    const isMultiple = props.multipleSelected
    // Looked up by id, since the selected entry may be another object than the listed row. That
    // entry, not the listed row, says whether `checkedDisabled` holds.
    const chosen = isMultiple ? props.selectedItems?.find((one) => idOf(one) === idOf(row)) : undefined
    const chosenId = props.checkCallBack ? props.selecetdItemId : props.selectId
    // A given id overrules the row's own `checked`: with "12" chosen, row 12 is marked and row 15
    // is not, even if its `checked` is true. That field counts only while the id is undefined.
    const isMarked =
      chosenId === undefined ? Boolean((row as { checked?: boolean }).checked) : chosenId === idOf(row)
    return (
      <FlagRow
        code={fields[countryCodeKey]}
        text={fields[itemTextKey] ?? ''}
        detail={fields[itemTextZHKey]}
        price={fields[itemPriceKey]}
        end={fields[itemSubTextKey]}
        search={searchKey}
        isMultiple={isMultiple}
        isSelected={isMultiple ? chosen !== undefined : isMarked}
        disabled={(chosen as { checkedDisabled?: boolean } | undefined)?.checkedDisabled}
        onPress={() =>
          isMultiple
            ? props.multipleSelectedCallback?.(row, chosen !== undefined)
            : choose(row, index, section)
        }
      />
    )
  }

  // No rows means no heading either, because the expression is then false, which React draws as
  // nothing.
  const group = (title: string, rows: readonly Row[]) =>
    rows.length > 0 && (
      <>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {rows.map((row, index) => (
          <View key={idOf(row)}>{draw(row, index)}</View>
        ))}
      </>
    )
  // The order of the tests matters: hiding or a search removes even a caller's own header, and
  // that header in turn replaces the historical and popular groups.
  const top = () => {
    if (props.hideListHeaderComponent || searchKey) return undefined
    if (props.showListHeaderComponent) return props.ListHeaderComponent?.()
    return (
      <View>
        {group(translate('lang_Historical_Ports'), historicalPorts)}
        {group(popularSectionTitle, hotData)}
        {props.allTitle ? <Text style={styles.title}>{props.allTitle}</Text> : null}
      </View>
    )
  }
  return (
    <PicturesLater>
      <SectionIndexList
        sections={sections}
        keyOf={idOf}
        renderItem={draw}
        index={props.indexArray?.map(({ key }) => key)}
        topBlock={top()}
        search={searchKey}
        sticky={props.stickySectionHeadersEnabled}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: props.otherProps?.paddingBottom ?? bottom }}
        empty={
          props.hiddenEmptyView ? (
            props.emptyView
          ) : (
            <EmptyView icon={images.chartering.chartering_empty} title={translate('lang_text_noresult')} />
          )
        }
      />
    </PicturesLater>
  )
}) as <Row extends object>(props: PortSectionListProps<Row>) => ReactElement

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: AppDimens.space,
    paddingTop: AppDimens.space,
    paddingBottom: AppDimens.space_4,
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
    backgroundColor: AppColors.white,
  },
})
