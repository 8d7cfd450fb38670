import type { ReactElement, Ref } from 'react'
import { type OnRequest, PagedList, type PagedListHandle } from '@/components/named/PagedList'
import { ItemCard } from './ItemCard'
import type { MixedItem } from './items'

export interface MixedItemListProps {
  ref?: Ref<PagedListHandle<MixedItem>>
  onRequest: OnRequest<MixedItem>
  /** In place of the card of its kind. */
  renderItem?: (item: MixedItem, index: number) => ReactElement | null
  onItemClick?: (item: MixedItem) => void
  onAddToCart?: (item: MixedItem) => unknown
}

/** Products, services, courses and all else that companies offer, in one list. */
export const MixedItemList = ({
  ref,
  onRequest,
  onItemClick,
  onAddToCart,
  renderItem = (item) => (
    <ItemCard
      item={item}
      onPress={onItemClick && (() => onItemClick(item))}
      onAddToCart={() => onAddToCart?.(item)}
    />
  ),
}: MixedItemListProps) => (
  <PagedList ref={ref} refreshing dataKey="id" onRequest={onRequest} renderItem={renderItem} />
)
