/*
 * Shows the filter sheet for past sales as a sample, already open, on a store of its own.
 */
import { useState } from 'react'
import { TransactionFilter } from './TransactionFilter'
import { TransactionFilterModal } from './TransactionFilterModal'

function Filter() {
  const [store] = useState(() => new TransactionFilter())
  // The initializer serves as a step that runs once, before the first drawing.
  useState(() => store.filter.open())
  return <TransactionFilterModal store={store} />
}

export const samples = { TransactionFilterModal: () => <Filter /> }
