import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { longFormatUTC } from '@/common/dates'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow, type FieldRowProps } from '@/components/inputs/FieldRow'
import { openDateWheels } from '@/components/inputs/wheels'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { serverTime } from '@/core/session/serverTime'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'

const A_DAY = 86_400_000

/** Wheels turn in the phone's own time: this is when its clock shows what clocks in GMT show then, and back. */
function asShown(time: number) {
  const gmt = new Date(time)
  const day = [gmt.getUTCFullYear(), gmt.getUTCMonth(), gmt.getUTCDate()] as const
  return new Date(...day, gmt.getUTCHours(), gmt.getUTCMinutes())
}
const asMeant = (shown: Date) =>
  Date.UTC(shown.getFullYear(), shown.getMonth(), shown.getDate(), shown.getHours(), shown.getMinutes())

interface GmtRowProps extends Pick<FieldRowProps, 'required'> {
  /** Without the zone. */
  label: string
  time?: number
  /** Where the wheels stand at first. */
  suggested?: number
  onTime(time: number): void
  /** For one that can be done without. */
  onClear?(): void
}

/** A deadline, which both sides read in GMT. It lies ahead. */
export const GmtRow = observer(function GmtRow({
  label,
  time,
  suggested,
  onTime,
  onClear,
  required,
}: GmtRowProps) {
  const enter = useEntered()
  const title = `${label} (GMT)`
  const choose = async () => {
    const now = serverTime()
    const ahead = [time, suggested].find((one) => one && one > now) ?? now + A_DAY
    const chosen = await openDateWheels({
      mode: 'datetime',
      title,
      defDate: asShown(ahead),
      minDate: asShown(now),
    })
    if (chosen) onTime(asMeant(chosen))
  }
  const clear = () => {
    enter()
    onClear?.()
  }
  const canClear = Boolean(time && onClear)
  return (
    <View style={styles.row}>
      <FieldRow
        layout="above"
        label={title}
        required={required}
        value={time ? longFormatUTC(time) : undefined}
        placeholder={translate('CH_Select')}
        end={canClear ? 'none' : 'next'}
        style={styles.field}
        onPress={() => void choose()}
      />
      {canClear && (
        <ImageButton
          icon={images.icon.close_gw}
          accessibilityLabel={`${translate('lang_delete')} ${title}`}
          style={styles.clear}
          onPress={clear}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  field: { flex: 1 },
  clear: { marginRight: AppDimens.margin },
})
