/*
 * Lays out a record as a square picture with a column of texts at its right: the title, the grey
 * lines, then whatever the caller adds.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { PictureSource } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'

export interface PictureRowProps {
  picture?: string
  placeholder?: PictureSource
  /**
   * An empty one is left out altogether, so the column begins with the lines and has no gap above
   * them.
   */
  title?: ReactNode
  /** Grey lines below the title. */
  lines?: readonly (string | undefined)[]
  /** Its texts go on in what follows it, which stands beside the picture, too. */
  goesOn?: boolean
  children?: ReactNode
}

/** Its side. */
export const PICTURE = 92

/** A record with its picture at the left. */
export const PictureRow = ({
  picture,
  placeholder,
  title,
  lines = [],
  goesOn,
  children,
}: PictureRowProps) => (
  <View style={styles.row}>
    <RemoteImage
      source={picture}
      placeholder={placeholder}
      needResize
      showLoading={false}
      style={[styles.picture, goesOn && styles.hanging]}
    />
    <View style={styles.texts}>
      {Boolean(title) && (
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
      )}
      {lines.map((line) =>
        line ? (
          <Text key={line} style={textSmallGrey} numberOfLines={2}>
            {line}
          </Text>
        ) : null,
      )}
      {children}
    </View>
  </View>
)

/**
 * `hanging` takes the picture's height out of the row: 92 less a margin of 92 is 0, so the texts
 * alone decide how high the row is, and the picture reaches down over what follows. That content
 * has to keep its left side free, by PICTURE and the gap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppDimens.space_small },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: AppDimens.space_6,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  hanging: { marginBottom: -PICTURE },
  texts: { flex: 1, gap: AppDimens.space_4 },
  title: { ...textNormalBlack, lineHeight: 20, fontWeight: AppDimens.weight_600 },
})
