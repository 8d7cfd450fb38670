/*
 * Shows the measures of a vessel: three headline facts side by side, the main rows below them,
 * then one section per group of further rows, and the seller's remarks at the end. Which rows and
 * groups there are is decided by mainRows and groupsOf; the code here only lays them out. Codes of
 * types and countries are turned into names first, with the type list extended by two kinds that
 * the market filters do not offer.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { nameIn, nameOf } from '../market/filterNames'
import { vesselTypes } from '../market/filters'
import { groupsOf, mainRows } from './particularRows'
import type { VesselDetail } from './records'

/** Lists are not narrowed by the last two. */
const allTypes = [
  ...vesselTypes,
  { value: 'YACHT', title: 'SP_yacht' },
  { value: 'PASSENGER', title: 'SP_passenger_ship' },
]

/** Ships of one order may come from several countries. */
const buildersOf = ({ builtCountry = '' }: VesselDetail) =>
  inARow(builtCountry.split(',').map((value) => nameOf({ value })))

/** Her measures, tanks and engines. */
export const Particulars = observer(function Particulars({ vessel }: { vessel: VesselDetail }) {
  const { vesselType, builtYear } = vessel
  // A type that the list does not know is shown by its raw code, so a new one from the server does
  // not vanish. Builders' countries come as one string with commas: 'X,Y' is split into two codes,
  // each is looked up, and inARow puts the names together. A fact without a value keeps its column
  // and shows the placeholder.
  const facts = [
    { label: 'SP_Vessel_Type', value: nameIn(allTypes, vesselType) ?? vesselType },
    { label: 'SP_ship_builder', value: buildersOf(vessel) },
    { label: 'SP_builtYear', value: builtYear },
  ]
  // The title of a group is its key in the list, so groupsOf must not give two groups the same
  // title. Remarks use a ternary with null because && would hand on an empty string, and React
  // Native does not take bare strings outside a Text.
  return (
    <>
      <Section padded>
        <View style={styles.facts}>
          {facts.map(({ label, value }, index) => (
            <View key={label} style={[styles.fact, index > 0 && styles.apart]}>
              <Text style={styles.value}>{value || EMPTY_PLACEHOLDER}</Text>
              <Text style={styles.label}>{translate(label)}</Text>
            </View>
          ))}
        </View>
        <InfoRows hiddenColon rows={mainRows(vessel)} />
      </Section>
      {groupsOf(vessel).map(({ title, unit, rows }) => (
        <Section
          key={title}
          padded
          title={translate(title)}
          end={unit && <Text style={textSmallGrey}>{unit}</Text>}
        >
          <InfoRows hiddenColon rows={rows} />
        </Section>
      ))}
      {vessel.remarks ? (
        <Section padded title={translate('lang_remarks')}>
          <Text style={textNormalBlack}>{vessel.remarks}</Text>
        </Section>
      ) : null}
    </>
  )
})

/**
 * The equal flex gives the three facts the same width, whatever the length of their values.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', paddingBottom: AppDimens.space_small },
  fact: { flex: 1, alignItems: 'center', gap: AppDimens.space_4, paddingHorizontal: AppDimens.space_4 },
  apart: { borderLeftWidth: 1, borderLeftColor: AppColors.line },
  // Chinese characters are higher than figures.
  value: { ...cardTitle, lineHeight: 22, textAlign: 'center' },
  label: { ...textSmallGrey, textAlign: 'center' },
})
