import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'

export interface SectionProps {
  title?: string
  required?: boolean
  /** At the right of the title: a status, a link. */
  end?: ReactNode
  /** Keeps its content off the edges. Rows of a form do that by themselves. */
  padded?: boolean
  children?: ReactNode
}

/** A white card of a page. */
export const Section = ({ title, required, end, padded, children }: SectionProps) => (
  <View style={[styles.card, padded && styles.padded]}>
    {(title || end) && (
      <View style={[styles.head, !padded && styles.ownPadding]}>
        <Text accessibilityRole={title ? 'header' : undefined} style={styles.title}>
          {required && <Text style={styles.mark}>* </Text>}
          {title}
        </Text>
        {end}
      </View>
    )}
    {children}
  </View>
)

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  padded: { padding: AppDimens.margin },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    paddingBottom: AppDimens.space_min,
  },
  ownPadding: { paddingHorizontal: AppDimens.margin, paddingTop: AppDimens.margin },
  title: { ...cardTitle, flex: 1 },
  mark: { color: AppColors.asteriskRed },
})
