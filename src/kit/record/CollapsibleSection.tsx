import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Section } from '../page/Section'
import { ExpandableSection, type ExpandableSectionProps, SectionHeader } from './ExpandableSection'

export interface CollapsibleSectionProps extends Pick<ExpandableSectionProps, 'onHeaderPress'> {
  title: string
  /** Cannot be closed. */
  isFixed?: boolean
  /** Its rows have margins of their own. */
  isForm?: boolean
  children: ReactNode
}

/** A white card of a page whose title opens and closes it. */
export const CollapsibleSection = ({
  title,
  isFixed,
  isForm,
  onHeaderPress,
  children,
}: CollapsibleSectionProps) =>
  isFixed ? (
    <Section title={title} padded>
      {children}
    </Section>
  ) : (
    <View style={styles.card}>
      <ExpandableSection
        defaultSwitchedOn
        onHeaderPress={onHeaderPress}
        renderHeader={(isOpen) => (
          <SectionHeader expandable status={isOpen}>
            {title}
          </SectionHeader>
        )}
        renderContent={() => <View style={!isForm && styles.content}>{children}</View>}
      />
    </View>
  )

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  content: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.margin },
})
