import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionButtons, type Actions } from '@/components/buttons/ActionBar'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { Section } from '../page/Section'
import { ChatButton } from './ChatButton'
import { InfoRows, type InfoRowsProps } from './InfoRows'

export interface PartyCardProps {
  title?: string
  logo?: string | null
  name?: string | null
  /** Under the name: stars, a number, a tag. */
  under?: ReactNode
  rows?: InfoRowsProps['rows']
  /** Opens the deal chat; without it there is no chat button. */
  onChat?: () => unknown
  unread?: number | null
  actions?: Actions
}

/** The company, or the person, on the other side of a deal. */
export const PartyCard = observer(function PartyCard({
  title,
  logo,
  name,
  under,
  rows = [],
  onChat,
  unread,
  actions = [],
}: PartyCardProps) {
  return (
    <Section title={title} padded>
      <View style={styles.party}>
        <PlaceholderImage source={{ uri: logo }} style={styles.logo} />
        <View style={styles.texts}>
          <Text style={title ? styles.name : cardTitle}>{name}</Text>
          {under}
        </View>
        {onChat && <ChatButton onPress={onChat} unread={unread} />}
      </View>
      {rows.some(Boolean) && (
        <View style={styles.rows}>
          <InfoRows rows={rows} />
        </View>
      )}
      {actions.some(Boolean) && (
        <View style={styles.actions}>
          <ActionButtons small actions={actions} />
        </View>
      )}
    </Section>
  )
})

const styles = StyleSheet.create({
  party: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  logo: { width: 44, height: 44, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_2 },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  rows: { marginTop: AppDimens.space_min },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: AppDimens.space_min,
    marginTop: AppDimens.space_min,
  },
})
