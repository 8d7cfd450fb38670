/*
 * Turns a flat array of records into lettered sections and hands them to SectionIndexList, which
 * does the drawing. The text of a record decides its letter; extra sections and extra letters go
 * in front of those found. Callers may replace rows, heads and separators, and a fixed height
 * wraps whichever part is used. Several props keep their own names here and are translated to
 * those of the inner list on the way.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { AlphabetIndexBarProps } from '../lists/AlphabetIndexBar'
import {
  groupByLetter,
  type Section,
  SectionHead,
  SectionIndexList,
  type SectionIndexListProps,
} from '../lists/SectionIndexList'

type Bar = AlphabetIndexBarProps<string>

export interface AlphabetSectionListProps<Row extends object>
  extends Pick<
      SectionIndexListProps<Row>,
      | 'onRefresh'
      | 'refreshing'
      | 'renderSectionHeader'
      | 'renderSectionFooter'
      | 'onScrollToSection'
      | 'extraData'
      | 'onEndReachedThreshold'
      | 'style'
    >,
    Pick<
      Bar,
      | 'getAlphabetTitle'
      | 'renderAlphabetComponent'
      | 'alphabetColor'
      | 'alphabetFontSize'
      | 'alphabetFontWeight'
      | 'alphabetPaddingHorizontal'
    > {
  data: readonly Row[]
  /** The field that is shown, sorted and grouped by. */
  textPropertyName?: string
  /** What to sort and group by instead. */
  getTextForDisplay?: (row: Row) => string
  keyExtractor?: (row: Row) => string
  /**
   * Replaces the standard row altogether, so onItemPress is not called for rows drawn here.
   */
  renderItem?: (row: {
    item: Row
    index: number
    section: Section<Row>
    textPropertyName: string
  }) => ReactElement | null
  /**
   * Reaches the standard row only; without it that row gets no press handler.
   */
  onItemPress?: (row: Row) => void
  ItemSeparatorComponent?: () => ReactElement
  SectionSeparatorComponent?: () => ReactElement
  /** Rows, lines and heads are as high as what they hold, unless these say it. */
  cellHeight?: number
  /**
   * A height of 0 counts as given and leaves nothing of the separator to see.
   */
  separatorHeight?: number
  /**
   * Applies to a custom head and to the standard one alike.
   */
  sectionHeaderHeight?: number
  /** These stand before the letters, and before the sections under them. */
  extraLettersToFirst?: readonly string[]
  /**
   * Extra sections add no letter to the strip by themselves; extraLettersToFirst has to name them.
   */
  extraSectionsToFirst?: readonly Section<Row>[]
  stickySectionHeadersEnabled?: boolean
  /**
   * The strip gets an empty index then, while the sections stay as they are.
   */
  hideAlphabetList?: boolean
  isAlphabetListFloat?: boolean
  alphabetListStyle?: Bar['style']
  onEndReached?: () => void
  ListHeaderComponent?: ReactElement
  ListEmptyComponent?: ReactElement
}

/**
 * Without a height the part is returned unwrapped and sizes itself. With one, whatever is taller
 * than the box is cut off.
 */
const ofHeight = <Part extends ReactElement | null>(height: number | undefined, part: Part) =>
  height === undefined ? part : <View style={{ height, overflow: 'hidden' }}>{part}</View>

/** Records under the first letters of their names, with a strip of letters at the side. */
export const AlphabetSectionList = observer(function AlphabetSectionList<Row extends object>({
  data,
  textPropertyName = 'key',
  getTextForDisplay,
  keyExtractor,
  renderItem,
  onItemPress,
  ItemSeparatorComponent: Separator = Line,
  SectionSeparatorComponent: SectionSeparator,
  cellHeight,
  separatorHeight,
  sectionHeaderHeight,
  extraLettersToFirst = [],
  extraSectionsToFirst = [],
  renderSectionHeader,
  ...props
}: AlphabetSectionListProps<Row>) {
  // Numbers become text, and a missing or null field becomes an empty string instead of the word
  // undefined or null.
  const field = (row: Row) => String((row as Record<string, unknown>)[textPropertyName] ?? '')
  // getTextForDisplay affects sorting and grouping only: the standard row still shows the field
  // named by textPropertyName.
  const letters = groupByLetter(data, getTextForDisplay ?? field)
  // The set keeps the first place of a letter that comes twice: extra letters # and A before found
  // letters A and B give #, A, B.
  const index = new Set([...extraLettersToFirst, ...letters.map(({ key }) => key)])
  // The spread comes first, so that the translated props after it win over any of the same name.
  return (
    <SectionIndexList
      {...props}
      sections={[...extraSectionsToFirst, ...letters]}
      keyOf={keyExtractor}
      renderItem={(item, at, section) =>
        ofHeight(
          cellHeight,
          renderItem ? (
            renderItem({ item, index: at, section, textPropertyName })
          ) : (
            <FieldRow value={field(item)} end="none" onPress={onItemPress && (() => onItemPress(item))} />
          ),
        )
      }
      renderSectionHeader={
        renderSectionHeader || sectionHeaderHeight !== undefined
          ? (section) =>
              ofHeight(
                sectionHeaderHeight,
                renderSectionHeader ? renderSectionHeader(section) : <SectionHead title={section.key} />,
              )
          : undefined
      }
      separator={ofHeight(separatorHeight, <Separator />)}
      sectionSeparator={SectionSeparator && <SectionSeparator />}
      sticky={props.stickySectionHeadersEnabled ?? false}
      topBlock={props.ListHeaderComponent}
      empty={props.ListEmptyComponent}
      onMore={props.onEndReached}
      index={props.hideAlphabetList ? [] : [...index]}
      indexBar={{ ...props, isFloat: props.isAlphabetListFloat, style: props.alphabetListStyle }}
    />
  )
}) as <Row extends object>(props: AlphabetSectionListProps<Row>) => ReactElement

const Line = () => <View style={styles.line} />

const styles = StyleSheet.create({
  line: {
    height: AppDimens.line,
    // It lies on its row: the list takes rows of almost the same height for equal, and would cover it.
    marginTop: -AppDimens.line,
    marginHorizontal: AppDimens.space,
    backgroundColor: AppColors.line,
  },
})
