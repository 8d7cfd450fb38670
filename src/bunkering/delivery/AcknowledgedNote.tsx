import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { BunkerApi } from '../BunkerApi'

/** When a delivery counts as confirmed, though the buyer has said nothing. */
export const AcknowledgedNote = observer(function AcknowledgedNote() {
  const [time] = useState(() => new Loaded(BunkerApi.getAcknowledgedTime))
  useRefresh(time.load, onOpen)
  if (!time.data) return null
  const words = [translate('BU_delivery_order_acknowledged'), time.data, translate('BU_acknowledged_time')]
  return <Text style={styles.note}>{words.join(' ')}</Text>
})

const styles = StyleSheet.create({
  note: {
    ...textSmallBlack,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.noteBackground,
  },
})
