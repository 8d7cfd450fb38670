/*
 * Shows a text whole, measures it, and folds it to three lines with a link if it proves longer.
 */
import { useState } from 'react'
import { Text, useWindowDimensions } from 'react-native'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { FoldLink } from '@/kit/record/FoldLink'

const LINES = 3
const LINE_HEIGHT = 20

/** What somebody has written, of which a long text begins folded. */
export function FoldedText({ children }: { children: string }) {
  const { fontScale } = useWindowDimensions()
  // At font scale 1 the limit is 3.5 × 20 = 70: three lines (60) stay, four (80) fold. Once true
  // it stays true, or the folded height would undo the fold.
  const [isLong, setLong] = useState(false)
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Text
        numberOfLines={isLong && !isOpen ? LINES : undefined}
        style={[textNormalBlack, { lineHeight: LINE_HEIGHT }]}
        // It is drawn whole at first.
        onLayout={({ nativeEvent: { layout } }) =>
          setLong(isLong || layout.height > (LINES + 0.5) * LINE_HEIGHT * fontScale)
        }
      >
        {children}
      </Text>
      <FoldLink folds={isLong} isOpen={isOpen} toggle={() => setOpen(!isOpen)} />
    </>
  )
}
