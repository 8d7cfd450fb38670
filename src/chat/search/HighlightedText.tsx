import { StyleSheet, Text, type TextProps } from 'react-native'
import { AppColors } from '@/components/look/AppColors'

const plainly = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

interface HighlightedTextProps extends TextProps {
  text?: string
  searchKey?: string
}

/** A text in which every occurrence of what was searched for stands out. */
export function HighlightedText({ text = '', searchKey, children, ...props }: HighlightedTextProps) {
  // Each second part is an occurrence.
  const parts = searchKey ? text.split(new RegExp(`(${plainly(searchKey)})`, 'gi')) : [text]
  return (
    <Text {...props}>
      {children}
      {parts.map((part, index) =>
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
}

const styles = StyleSheet.create({ found: { color: AppColors.blueColor } })
