import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import type { DetailEntry } from '../../details/readDetails'
import { boxes } from './boxes'

interface ComparedLinesProps {
  lines: readonly DetailEntry[]
  /** What stands below what is asked; without it, what is offered. */
  renderOffer?(line: DetailEntry): ReactNode
}

const offered = ({ offer }: DetailEntry) => offer && <DetailRows rows={[{ ...offer, oneColumn: true }]} />

/** What is asked, line by line, with what is offered for it. */
export const ComparedLines = ({ lines, renderOffer = offered }: ComparedLinesProps) =>
  lines.map((line, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: lines never change places
    <View key={index} style={boxes.box}>
      {line.name ? <Text style={boxes.name}>{line.name}</Text> : null}
      <DetailRows rows={line.items} />
      {renderOffer(line)}
    </View>
  ))
