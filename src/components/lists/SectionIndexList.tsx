import { observer } from 'mobx-react-lite'
import { Fragment, type ReactElement, useEffect, useMemo, useRef, useState } from 'react'
import { type ColorValue, StyleSheet, Text, View } from 'react-native'
import { latin, plain } from '@/common/pinyin'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { AlphabetIndexBar, type AlphabetIndexBarHandle, type AlphabetIndexBarProps } from './AlphabetIndexBar'
import { List, type ListHandle, type ListProps } from './List'

export interface Section<Row> {
  key: string
  data: Row[]
}

/**
 * Sorts rows without regard to case and puts them under their first letters. What has none stands under "#" where
 * its first row sorts, or under `rest` at the end.
 */
export function groupByLetter<Row>(
  rows: readonly Row[],
  textOf: (row: Row) => string | undefined,
  { pinyin = false, rest }: { pinyin?: boolean; rest?: string } = {},
): Section<Row>[] {
  const sorted = rows
    .map((row) => ({ row, text: pinyin ? latin(textOf(row)) : plain(textOf(row)) }))
    .sort((a, b) => (a.text < b.text ? -1 : a.text > b.text ? 1 : 0))
  const sections = new Map<string, Section<Row>>()
  for (const { row, text } of sorted) {
    const key = /^[a-z]/.exec(text)?.[0].toUpperCase() ?? rest ?? '#'
    const section = sections.get(key)
    if (section) section.data.push(row)
    else sections.set(key, { key, data: [row] })
  }
  const others = rest === undefined ? undefined : sections.get(rest)
  if (others) sections.delete(others.key)
  return others ? [...sections.values(), others] : [...sections.values()]
}

/** A row, or without one the head of its section. */
interface Entry<Row> {
  section: Section<Row>
  row?: { value: Row; index: number }
}

export interface SectionIndexListProps<Row>
  extends Pick<
    ListProps<unknown>,
    | 'onRefresh'
    | 'refreshing'
    | 'onMore'
    | 'footer'
    | 'empty'
    | 'keyboardShouldPersistTaps'
    | 'contentContainerStyle'
    | 'extraData'
    | 'onEndReachedThreshold'
    | 'style'
  > {
  sections: readonly Section<Row>[]
  /** Without it, rows are told apart by their places. */
  keyOf?(row: Row): string
  renderItem(row: Row, index: number, section: Section<Row>): ReactElement | null
  renderSectionHeader?(section: Section<Row>): ReactElement | null
  renderSectionFooter?(section: Section<Row>): ReactElement | null
  /** Stands between two rows of a section. */
  separator?: ReactElement
  /** Stands before the first and after the last row of each section. */
  sectionSeparator?: ReactElement
  /** The strip at the side; "#" as its first entry stands for the top block. */
  index?: readonly string[]
  topBlock?: ReactElement
  /** While something is searched for, there are neither heads nor the strip. */
  search?: string
  /** false: the heads scroll away with their rows. */
  sticky?: boolean
  /** Told after a jump. */
  onScrollToSection?(key: string): void
  indexBar?: Partial<AlphabetIndexBarProps<string>>
}

/** Sections under letters, and a strip of letters to jump to them. */
export const SectionIndexList = observer(function SectionIndexList<Row>({
  sections,
  keyOf,
  renderItem,
  renderSectionHeader,
  renderSectionFooter,
  separator,
  sectionSeparator,
  index = [],
  topBlock,
  search = '',
  sticky = true,
  onScrollToSection,
  indexBar,
  style,
  ...list
}: SectionIndexListProps<Row>) {
  const listRef = useRef<ListHandle>(null)
  const bar = useRef<AlphabetIndexBarHandle>(null)
  const marked = useRef(0)
  const isHeld = useRef(false)
  const holding = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [hasJumped, setJumped] = useState(false)
  useEffect(() => () => clearTimeout(holding.current), [])
  useEffect(() => {
    if (search) listRef.current?.scrollToOffset({ offset: 0, animated: false })
  }, [search])

  const paper = StyleSheet.flatten(style)?.backgroundColor
  const drawHead =
    renderSectionHeader ?? ((section: Section<Row>) => <SectionHead title={section.key} paper={paper} />)

  const hasHeads = search === ''
  const entries = useMemo(
    () =>
      sections.flatMap((section): Entry<Row>[] => {
        const rows = section.data.map((value, index) => ({ section, row: { value, index } }))
        return hasHeads ? [{ section }, ...rows] : rows
      }),
    [sections, hasHeads],
  )
  const heads = useMemo(() => entries.flatMap(({ row }, at) => (row ? [] : [at])), [entries])

  const jump = (key: string, at: number) => {
    setJumped(true)
    if (at === 0 && key === '#' && topBlock) listRef.current?.scrollToOffset({ offset: 0, animated: false })
    else {
      const head = heads.find((position) => entries[position]?.section.key === key)
      if (head !== undefined) listRef.current?.scrollToIndex({ index: head, animated: false })
    }
    onScrollToSection?.(key)
  }
  /** A list that is still coming to rest must not take the mark away from the finger. */
  const hold = (isMoving: boolean) => {
    clearTimeout(holding.current)
    if (isMoving) isHeld.current = true
    else holding.current = setTimeout(() => (isHeld.current = false), 1000)
  }
  const follow = (first?: Entry<Row>) => {
    // Above the first section lies what "#" stands for.
    const isTop = index[0] === '#' && first === entries[0]
    const position = isTop || !first ? 0 : Math.max(index.indexOf(first.section.key), 0)
    if (isHeld.current || position === marked.current) return
    marked.current = position
    bar.current?.setShowLetterButtonIndex(position)
  }
  return (
    <View style={[styles.row, style]}>
      <List
        {...list}
        key={String(hasHeads)}
        ref={listRef}
        // After a jump the rows above are of unknown height: they must not push the others when they are drawn.
        maintainVisibleContentPosition={{ disabled: !hasHeads || !hasJumped }}
        data={entries}
        keyExtractor={({ section, row }) =>
          row ? `${section.key} ${keyOf?.(row.value) ?? row.index}` : section.key
        }
        getItemType={({ row }) => (row ? 'row' : 'head')}
        stickyHeaderIndices={sticky && hasHeads ? heads : undefined}
        ListHeaderComponent={topBlock}
        onViewableItemsChanged={({ viewableItems }) => follow(viewableItems[0]?.item)}
        renderItem={({ item: { section, row } }) => {
          if (!row) return drawHead(section)
          const isLast = row.index === section.data.length - 1
          return (
            <Fragment>
              {row.index === 0 && sectionSeparator}
              {renderItem(row.value, row.index, section)}
              {isLast ? sectionSeparator : separator}
              {isLast && hasHeads && renderSectionFooter?.(section)}
            </Fragment>
          )
        }}
      />
      {hasHeads && index.length > 0 && (
        <AlphabetIndexBar
          {...indexBar}
          ref={bar}
          alphabets={index}
          onSectionSelect={jump}
          onResponderMove={hold}
        />
      )}
    </View>
  )
}) as <Row>(props: SectionIndexListProps<Row>) => ReactElement

/** On the `paper` of its list: a strip of another colour would end beside the letters. */
export const SectionHead = ({ title, paper = AppColors.white }: { title: string; paper?: ColorValue }) => (
  <View style={[styles.head, { backgroundColor: paper }]}>
    <Text accessibilityRole="header" style={styles.headText}>
      {title}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', backgroundColor: AppColors.white },
  head: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: AppDimens.space,
    paddingVertical: AppDimens.space_4,
  },
  headText: { ...textNormalBlack, fontWeight: AppDimens.weight_700 },
})
