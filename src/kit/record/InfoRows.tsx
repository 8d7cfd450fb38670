import { Fragment } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { callPhone } from '@/common/phone'
import { Divider } from '@/components/display/Divider'
import { InfoRow, type InfoRowProps } from '@/components/display/InfoRow'
import { AppDimens } from '@/components/look/AppDimens'
import { openLink } from '@/platform/links'

export interface DetailRow extends Pick<InfoRowProps, 'code' | 'icon' | 'onPress'> {
  leftText?: string
  rightText?: string | number | null
  rightTextStyle?: StyleProp<TextStyle>
  /** A line in place of the texts. */
  isLine?: boolean
}

export interface InfoRowsProps extends Pick<InfoRowProps, 'layout' | 'hiddenColon'> {
  /** `fee && { … }` leaves a row out. */
  rows: readonly (DetailRow | false | undefined | null | '' | 0)[]
  /** Shown for a missing value. */
  empty?: string
}

/** What is known of a record, or the lines of a price. */
export const InfoRows = ({ rows, empty = EMPTY_PLACEHOLDER, ...look }: InfoRowsProps) =>
  rows.map((row, index) => {
    if (!row) return null
    const { leftText, rightText, rightTextStyle, isLine, ...rest } = row
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: labels repeat
      <Fragment key={index}>
        {isLine ? (
          <Divider marginTop={AppDimens.space_min} marginBottom={AppDimens.space_min} />
        ) : (
          <InfoRow
            {...look}
            {...rest}
            textLeft={leftText}
            textRight={isEmpty(rightText) ? empty : rightText}
            textRightStyle={rightTextStyle}
            containerStyle={look.layout === 'above' && { paddingVertical: AppDimens.space_4 }}
          />
        )}
      </Fragment>
    )
  })

/** A number that can be called, where there is one. */
export function phoneRow(leftText: string, number?: string | null, diallingCode?: string | null): DetailRow {
  // Some servers have them as numbers.
  const [text, code] = [number, diallingCode].map((part) => String(part ?? ''))
  const shown = text && code && !text.startsWith('+') ? `+${code.replace('+', '')} ${text}` : text
  return { leftText, rightText: shown, onPress: shown ? () => callPhone(shown) : undefined }
}

/** An address that can be written to. */
export const emailRow = (leftText: string, email: string): DetailRow => ({
  leftText,
  rightText: email,
  onPress: () => void openLink(`mailto:${email}`),
})
