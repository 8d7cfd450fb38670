import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { labelled } from '@/i18n/phrase'
import { DocumentListView } from '../files/DocumentListView'

export interface ExpandableRowProps {
  textLeft?: string
  /** Stands before the value. */
  textCenter?: string
  textRight?: string
  /** The documents that unfold below it. */
  attachment?: readonly object[]
  /** Whether it starts unfolded. */
  showAttachment?: boolean
  /** After each time that it folds or unfolds. */
  callBack?(): void
  /** Of the label. */
  style?: StyleProp<TextStyle>
  textRightStyle?: StyleProp<TextStyle>
  containerStyle?: StyleProp<ViewStyle>
  /** Of the part that is pressed. */
  contentStyle?: StyleProp<ViewStyle>
}

/** A label and its value, whose documents unfold. */
export function ExpandableRow({
  textLeft = '',
  textCenter = '',
  textRight = '---',
  attachment = [],
  showAttachment = false,
  callBack,
  ...look
}: ExpandableRowProps) {
  const [isOpen, setOpen] = useState(showAttachment)
  const toggle = () => {
    setOpen(!isOpen)
    callBack?.()
  }
  return (
    <>
      <View style={[styles.row, look.containerStyle]}>
        <Text style={[textNormalGrey, look.style]}>{textLeft}</Text>
        <Touchable
          aria-expanded={isOpen}
          accessibilityLabel={labelled(textLeft, [textCenter, textRight].filter(Boolean).join(' '))}
          hitSlop={12}
          style={[styles.content, look.contentStyle]}
          onPress={toggle}
        >
          {textCenter ? <Text style={textSmallGrey}>{textCenter}</Text> : null}
          <Text style={[styles.value, look.textRightStyle]}>{textRight}</Text>
          <RotatingImage
            source={images.icon.icon_triangle_nor_down}
            style={styles.arrow}
            startDeg="180deg"
            endDeg="0deg"
            rotate={isOpen}
          />
        </Touchable>
      </View>
      {isOpen && <DocumentListView preview store={{ documents: attachment }} style={styles.document} />}
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppDimens.space_min, marginVertical: MySize(3) },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: AppDimens.space_4,
  },
  value: { ...textNormalBlack, flexShrink: 1, textAlign: 'right' },
  arrow: { width: 20, height: 20 },
  document: { marginLeft: MySize(5) },
})
