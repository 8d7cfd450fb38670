import { useState } from 'react'

/** The first of many, until the user wants all. `FoldLink` takes what it answers. */
export function useFold<Item>(items: readonly Item[], first: number, startsOpen = false) {
  const [isOpen, setOpen] = useState(startsOpen)
  const folds = items.length > first
  return {
    shown: folds && !isOpen ? items.slice(0, first) : items,
    folds,
    isOpen,
    toggle: () => setOpen(!isOpen),
  }
}
