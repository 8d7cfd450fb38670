import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { boxes } from './boxes'
import type { ComparedLine } from './records'

interface ComparedLinesProps {
  lines: readonly ComparedLine[]
  /** What stands below what is asked; without it, what is offered. */
  renderOffer?(line: ComparedLine, index: number): ReactNode
}

const offered = ({ quotationInfo }: ComparedLine) => (
  <DetailRows rows={[{ ...quotationInfo, oneColumn: true }]} />
)

/** What is asked, line by line, with what is offered for it. */
export const ComparedLines = ({ lines, renderOffer = offered }: ComparedLinesProps) =>
  lines.map((line, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: lines never change places
    <View key={index} style={boxes.box}>
      {line.productName ? <Text style={boxes.name}>{line.productName}</Text> : null}
      <DetailRows rows={line.RFQInfo} />
      {renderOffer(line, index)}
    </View>
  ))
