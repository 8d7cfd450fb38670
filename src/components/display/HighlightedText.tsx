import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, type TextProps } from 'react-native'
import { piecesOf } from '@/common/pinyin'
import { AppColors } from '@/components/look/AppColors'

interface HighlightedTextProps extends TextProps {
  text?: string
  searchKey?: string
}

/** A text in which every occurrence of what was searched for stands out. */
export const HighlightedText = observer(function HighlightedText({
  text = '',
  searchKey,
  children,
  ...props
}: HighlightedTextProps) {
  return (
    <Text {...props}>
      {children}
      {piecesOf(text, searchKey).map((part, index) =>
        index % 2 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place
          <Text key={index} style={styles.found}>
            {part}
          </Text>
        ) : (
          part
        ),
      )}
    </Text>
  )
})

const styles = StyleSheet.create({ found: { color: AppColors.blueColor } })
