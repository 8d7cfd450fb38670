import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { Place, TaskCard, TaskRow } from '@/kit/record/taskCard'
import { cardOfTask } from '../businesses'

interface Props {
  line: string
  task: Record<string, unknown>
  onPress: () => void
}

/** One deal that waits for the user. The whole card leads to it. */
export const TaskCardView = observer(function TaskCardView({ line, task, onPress }: Props) {
  const card = cardOfTask(line, task)
  if (!card) return null
  const { kind, title, status, time, calls, route, rows, tags } = card
  return (
    <Touchable style={styles.card} onPress={onPress}>
      {kind && (
        <View style={styles.line}>
          <Text style={[styles.kind, kind.isTimeCharter && styles.timeCharter]}>{kind.text}</Text>
          <Text style={styles.number} numberOfLines={1}>
            {translate('HM_HomePage_MyTasks_Enquiry_number')}
            {kind.number}
          </Text>
        </View>
      )}
      <View style={styles.line}>
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
        <Text style={styles.status}>{status}</Text>
      </View>
      {time && <TimeLine {...time} />}
      {calls && (
        <View style={styles.line}>
          {calls.map((call) => (
            <Text key={call} style={styles.small} numberOfLines={1}>
              {call}
            </Text>
          ))}
        </View>
      )}
      <View style={styles.rule} />
      {route && <Route {...route} />}
      {rows
        .filter(({ value }) => value)
        .map((row) => (
          <Row key={row.label} {...row} />
        ))}
      {tags && <Tags tags={tags} />}
    </Touchable>
  )
})

const TimeLine = ({ label, value, end }: NonNullable<TaskCard['time']>) => (
  <Text style={styles.small} numberOfLines={2}>
    {label}
    <Text style={styles.due}>{value}</Text>
    {end}
  </Text>
)

const Row = observer(function Row({ label, value, look, unit }: TaskRow) {
  return (
    <View style={styles.row}>
      <Text style={styles.label} numberOfLines={2}>
        {translate(label)}
      </Text>
      <Text style={[styles.value, look && styles[look]]} numberOfLines={2}>
        {value}
        {unit && <Text style={styles.sum}> {unit}</Text>}
      </Text>
    </View>
  )
})

const Route = ({ from, to }: NonNullable<TaskCard['route']>) => (
  <View style={[styles.line, styles.route]}>
    <Port {...from} />
    <Text style={styles.small}>→</Text>
    <Port {...to} />
  </View>
)

const Port = ({ countryCode2d, portName }: Place) => (
  <View style={styles.port}>
    {countryCode2d && <CountryFlag code={countryCode2d} size={18} />}
    <Text style={[styles.value, styles.portName]} numberOfLines={1}>
      {portName}
    </Text>
  </View>
)

const Tags = ({ tags }: { tags: string[] }) => (
  <View style={styles.tags}>
    {tags.map((tag, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a grade can be asked for twice
      <Text key={index} style={styles.tag} numberOfLines={1}>
        {tag}
      </Text>
    ))}
  </View>
)

const small = { fontSize: AppDimens.font_size_small, lineHeight: MySize(18) }

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    marginHorizontal: MySize(12),
    padding: MySize(12),
    gap: MySize(5),
    borderRadius: MySize(8),
    backgroundColor: AppColors.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, justifyContent: 'space-between' },
  kind: {
    ...small,
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
    backgroundColor: AppColors.baseColor,
  },
  timeCharter: { backgroundColor: AppColors.orange },
  number: { ...small, flexShrink: 1, color: AppColors.textBlack },
  title: {
    flex: 1,
    fontSize: AppDimens.font_item_title,
    lineHeight: MySize(22),
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  status: {
    ...small,
    paddingHorizontal: 8,
    borderRadius: AppDimens.space_least,
    overflow: 'hidden',
    color: AppColors.baseColor,
    backgroundColor: AppColors.lightBlue,
  },
  small: { ...small, flexShrink: 1, color: AppColors.textLabel },
  due: { color: AppColors.red, fontWeight: AppDimens.weight_600 },
  sum: { color: AppColors.textLabel, fontWeight: AppDimens.weight_600 },
  rule: { borderTopWidth: AppDimens.line, borderColor: AppColors.line, marginVertical: 2 },
  row: { flexDirection: 'row' },
  label: { ...small, width: '37%', paddingRight: 4, color: AppColors.textLabel },
  value: { ...small, width: '63%', color: AppColors.textBlack },
  route: { justifyContent: 'flex-start' },
  port: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  portName: { width: 'auto', flexShrink: 1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tag: {
    ...small,
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    color: AppColors.labelColor,
    backgroundColor: AppColors.background,
  },
})
