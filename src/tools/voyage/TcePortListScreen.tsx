/*
 * Lets the user put the ports of a voyage in order, with the days of work and idleness at each
 * and, between two ports, the speed and whether the vessel sails laden. It works on the copies in
 * displayPortList, which TcePortStore.edit makes on opening, and each change goes straight into
 * its PortStop. Pressing "Done" runs finish, which checks the list, fetches the route, saves and
 * goes back. Leaving in another way keeps the former voyage.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openWheels } from '@/components/inputs/wheels'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { useLargeText } from '@/components/look/useLargeText'
import { RadioGroup } from '@/components/named/RadioGroup'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useAskToLeave } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PortRow } from '@/kit/form/rows'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { type PortStop, TcePortStore } from './TcePortStore'

interface DaysRowProps {
  label: string
  days: number
  onDays(days: number): void
}

/**
 * Shows a number of days and opens a wheel to change it, with the present number chosen. It keeps
 * nothing itself: the choice goes to onDays, which writes it into the stop.
 */
function DaysRow({ label, days, onDays }: DaysRowProps) {
  const choose = async () => {
    // One wheel, so one value goes in and one comes out. Without an answer the list is empty and
    // `chosen` is undefined.
    const [chosen] = (await openWheels({ title: label, data: TcePortStore.getDays(), value: [days] })) ?? []
    // Compared with undefined, not tested for truth, because 0 days is a valid choice.
    if (chosen !== undefined) onDays(Number(chosen))
  }
  return (
    <View style={styles.half}>
      <FieldRow layout="above" label={label} value={String(days)} end="down" onPress={() => void choose()} />
    </View>
  )
}

/**
 * The delete button appears from three rows on, so deleting can't bring the list below the two
 * ports that finish asks for.
 */
const Stop = observer(function Stop({ stop, number }: { stop: PortStop; number: number }) {
  // `set` can be called without its stop, because PortStop binds its methods.
  const { port, PortDaysWork, PortDaysIdle, set } = stop
  return (
    <Section>
      <View style={styles.row}>
        <Text style={styles.marker}>{number}</Text>
        <PortRow
          label={translate('lang_Port')}
          frame="none"
          port={port}
          onPort={(chosen) => set({ port: chosen })}
          style={styles.port}
        />
        {TcePortStore.displayPortList.length > 2 && (
          <ImageButton
            icon={images.icon.delete}
            accessibilityLabel={translate('lang_delete')}
            onPress={() => TcePortStore.removeRow(stop)}
            style={styles.delete}
          />
        )}
      </View>
      <View style={styles.row}>
        <DaysRow
          label={translate('work_day')}
          days={PortDaysWork}
          onDays={(days) => set({ PortDaysWork: days })}
        />
        <DaysRow
          label={translate('idle_day')}
          days={PortDaysIdle}
          onDays={(days) => set({ PortDaysIdle: days })}
        />
      </View>
    </Section>
  )
})

/** How the vessel sails on. */
const Leg = observer(function Leg({ stop }: { stop: PortStop }) {
  // speedError comes from checkSpeed when "Done" is pressed; typing a new speed clears it.
  const { LegType, Speed, speedError, set, setSpeed } = stop
  const isLarge = useLargeText()
  // With large text the row and the flex shares are both left out, so the speed stands below the
  // choice instead of being squeezed beside it.
  return (
    <View style={[!isLarge && styles.row, styles.leg]}>
      <RadioGroup
        data={[
          { name: translate('TL_tce_sails_laden'), value: 'Laden' as const },
          { name: translate('TL_tce_sails_ballast'), value: 'Ballast' as const },
        ]}
        value={LegType}
        onCheck={(type) => set({ LegType: type })}
        style={!isLarge && styles.sails}
      />
      <FieldRow
        layout="above"
        frame="box"
        label={`${translate('snp_speed')} (${translate('TL_kn')})`}
        error={speedError}
        input={{ value: Speed, decimals: 1, onChangeText: setSpeed }}
        style={[!isLarge && styles.half, styles.speed]}
      />
    </View>
  )
})

/** The ports of the voyage, in their order. Only "Done" takes them over. */
export default observer(function TcePortListScreen({ navigation }: ScreenProps) {
  // As an initialiser, edit runs before the list is read below and not again on later renders,
  // which would replace the copies and lose what was changed.
  useState(TcePortStore.edit)
  useAskToLeave()
  const { displayPortList: stops, addRow, finish } = TcePortStore
  // Each stop but the last is followed by its leg: three ports make two legs.
  return (
    <RecordPage
      title={translate('lang_port_list')}
      navigation={navigation}
      rightText={translate('lang_Done')}
      onRightPress={() => void finish(navigation)}
    >
      {stops.map((stop, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the number of a port is its place
        <View key={index} style={styles.stop}>
          <Stop stop={stop} number={index + 1} />
          {index < stops.length - 1 && <Leg stop={stop} />}
        </View>
      ))}
      <AddButton title={translate('lang_add_port')} onPress={addRow} />
    </RecordPage>
  )
})

/**
 * The marker is a circle because its radius of 12 is half its side of 24; a line height of 24
 * centres the number vertically.
 */
const styles = StyleSheet.create({
  stop: { gap: AppDimens.space_small },
  row: { flexDirection: 'row', alignItems: 'center' },
  half: { flex: 1 },
  sails: { flex: 1.4 },
  marker: {
    width: MySize(24),
    height: MySize(24),
    marginLeft: AppDimens.margin,
    borderRadius: MySize(12),
    overflow: 'hidden',
    lineHeight: MySize(24),
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    color: AppColors.white,
    backgroundColor: AppColors.baseColor,
  },
  port: { flex: 1 },
  delete: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  leg: {
    paddingLeft: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.lightBlue,
  },
  speed: { backgroundColor: AppColors.transparent },
})
