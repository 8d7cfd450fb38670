/*
 * Shows groups under headers that open and close on a press. The list starts empty and takes no
 * groups as props: the owner puts them in through the ref, with `concatData` or `reloadData`.
 * Which groups are open follows from `openOptions` and the names the user has pressed. The caller
 * draws headers and contents, and can use `Children` for the latter.
 */
import { type ComponentType, Fragment, type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { easeNextLayout } from '@/platform/layout'

/**
 * These must equal the field names in `Group`, since callers get them to look up the name and the
 * children in a group.
 */
const GROUP_KEY = 'group'
const CHILD_KEY = 'children'

export interface Group<Child = unknown> {
  /**
   * Serves as React key and as the key of the open state, so it must be unique within the list.
   */
  group: string
  children?: Child[]
}

export interface GroupedCollapsibleListHandle<Item> {
  /** Adds groups. */
  concatData(groups?: Item[]): void
  /** Takes these groups instead. */
  reloadData(groups?: Item[]): void
}

export interface GroupedCollapsibleListProps<Item extends Group> {
  ref?: Ref<GroupedCollapsibleListHandle<Item>>
  /** true: every group is open at first. */
  openOptions?: boolean
  /** A fixed group stays open. */
  isGroupHeaderFixed?: (name: string, group: Item) => boolean | undefined
  /**
   * `index` is the place among the groups held now. `isOpen` lets the header show its state, such
   * as by an arrow.
   */
  renderGroupHeader: (index: number, name: string, isOpen: boolean, group: Item) => ReactNode
  renderChildrenLayout: (index: number, group: Item, groupKey: string, childKey: string) => ReactNode
  ItemSeparatorComponent?: ComponentType
  childrenStyle?: StyleProp<ViewStyle>
}

/** Groups that open and close under their headers. It grows with them: put it into a scroll view. */
export function GroupedCollapsibleList<Item extends Group>({
  ref,
  openOptions = false,
  isGroupHeaderFixed,
  renderGroupHeader,
  renderChildrenLayout,
  ItemSeparatorComponent: Separator,
  childrenStyle,
}: GroupedCollapsibleListProps<Item>) {
  const [groups, setGroups] = useState<Item[]>([])
  /** By name, so that a group keeps its state when others come before it. */
  const [turned, setTurned] = useState<string[]>([])
  useImperativeHandle(ref, () => ({
    // Works on the list held at that moment, so several calls in a row add up even before the next
    // render.
    concatData: (added = []) => setGroups((held) => [...held, ...added]),
    // Without an argument this empties the list. `turned` is left alone, so a group that returns
    // under the same name is open or closed as before.
    reloadData: (all = []) => setGroups(all),
  }))

  const turn = (name: string) => {
    // Comes before the state change, because it is the layout after that change which should be
    // eased.
    easeNextLayout()
    setTurned(turned.includes(name) ? turned.filter((other) => other !== name) : [...turned, name])
  }
  return groups.map((item, index) => {
    const name = item.group
    const isFixed = isGroupHeaderFixed?.(name, item)
    // `turned` holds the groups that differ from the default, not the open ones. With
    // `openOptions` true and `turned` being ['A'], A gives true !== true and is closed, while B
    // gives true !== false and is open. A fixed group skips this, and its header cannot be
    // pressed.
    const isOpen = isFixed || openOptions !== turned.includes(name)
    const header = renderGroupHeader(index, name, isOpen, item)
    return (
      <Fragment key={name}>
        {index > 0 && Separator && <Separator />}
        {isFixed ? (
          header
        ) : (
          <Touchable aria-expanded={isOpen} onPress={() => turn(name)}>
            {header}
          </Touchable>
        )}
        {isOpen && (
          <View style={childrenStyle}>{renderChildrenLayout(index, item, GROUP_KEY, CHILD_KEY)}</View>
        )}
      </Fragment>
    )
  })
}

interface ChildrenProps<Item extends Group> {
  item: Item
  /**
   * `Object.entries` gives positions as text, so the third child comes under '2' and its
   * `childIndex` is turned back into 2. A group without children never gets here.
   */
  renderChild: (child: {
    childIndex: number
    childData: NonNullable<Item['children']>[number]
    item: Item
    groupKey: string
    childKey: string
  }) => ReactNode
}

/** The children of one group, below each other. */
export const Children = <Item extends Group>({ item, renderChild }: ChildrenProps<Item>) =>
  Object.entries(item.children ?? []).map(([key, childData]) => (
    <Fragment key={key}>
      {renderChild({ childIndex: Number(key), childData, item, groupKey: GROUP_KEY, childKey: CHILD_KEY })}
    </Fragment>
  ))
