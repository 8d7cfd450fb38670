import { Fragment } from 'react'
import { Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'

/** Marks each place where the text holds the keyword as it was typed. */
export const Highlighted = ({ text, keyword }: { text: string; keyword: string }) =>
  text.split(keyword || text).map((piece, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: pieces repeat
    <Fragment key={index}>
      {index > 0 && <Text style={keyword ? mark : undefined}>{keyword || text}</Text>}
      {piece}
    </Fragment>
  ))

const mark = { color: AppColors.baseColor }
