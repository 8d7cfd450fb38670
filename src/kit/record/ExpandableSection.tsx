import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'

export interface ExpandableSectionProps {
  /** Most often a `SectionHeader`. */
  renderHeader: (isOpen: boolean) => ReactNode
  renderContent: () => ReactNode
  defaultSwitchedOn?: boolean
  /** Gets whether it was open before the press. */
  onHeaderPress?(wasOpen: boolean): void
  /** How much of the content stays in sight while it is closed. */
  minHeight?: number
}

/** A header that opens and closes what is below it. */
export function ExpandableSection({
  renderHeader,
  renderContent,
  defaultSwitchedOn = false,
  onHeaderPress,
  minHeight = 0,
}: ExpandableSectionProps) {
  const [isOpen, setOpen] = useState(defaultSwitchedOn)
  // What is hidden stays: something may have been typed there.
  const closed = minHeight ? { maxHeight: minHeight } : styles.hidden
  return (
    <View>
      <Touchable
        aria-expanded={isOpen}
        onPress={() => {
          setOpen(!isOpen)
          onHeaderPress?.(isOpen)
        }}
      >
        {renderHeader(isOpen)}
      </Touchable>
      <View style={[styles.content, { minHeight }, !isOpen && closed]}>{renderContent()}</View>
    </View>
  )
}

export interface SectionHeaderProps {
  /** Has an arrow, which says whether the section is open. */
  expandable?: boolean
  status?: boolean
  children: ReactNode
}

export const SectionHeader = ({ expandable, status, children }: SectionHeaderProps) => (
  <View style={[styles.header, !expandable && styles.plain]}>
    <Text accessibilityRole={expandable ? undefined : 'header'} style={styles.title}>
      {children}
    </Text>
    {expandable && <RotatingImage source={images.icon.arrow_down} style={styles.arrow} rotate={status} />}
  </View>
)

const styles = StyleSheet.create({
  content: { overflow: 'hidden' },
  hidden: { display: 'none' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 48,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  plain: { minHeight: AppDimens.section_height, backgroundColor: AppColors.background },
  title: { ...cardTitle, flex: 1 },
  arrow: { width: 20, height: 20 },
})
