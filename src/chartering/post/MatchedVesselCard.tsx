import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { isChinese } from '@/core/language/language'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import { getShipType } from '../common/shipTypes'
import { getUndisClosedStr, isNameless } from '../common/terms'
import type { MatchedCompany, MatchedVessel } from '../records'

interface MatchedCardProps<Row> {
  item: Row
  isChecked: boolean
  onCheckedChanged(): void
  onPress?(): void
}

/** "Built 2012", in Chinese "2012年建造". */
const builtIn = (year: number) => {
  const built = translate('CH_built')
  return isChinese() ? `${year}${built}` : `${built} ${year}`
}

const Fact = ({ label, value, isWide }: { label: string; value?: string; isWide?: boolean }) => (
  <Text style={[styles.fact, isWide && styles.wide]}>
    <Text style={textSmallGrey}>{labelled(translate(label))}</Text>
    {value || EMPTY_PLACEHOLDER}
  </Text>
)

/** A vessel that could carry the cargo. One off the market is known by where it sails. */
export const MatchedVesselCard = observer(function MatchedVesselCard({
  item,
  isChecked,
  onCheckedChanged,
  onPress,
}: MatchedCardProps<MatchedVessel>) {
  const { countryCode2d, volume, shipType } = item
  const hides = isNameless(item)
  const year = hides ? undefined : item.year
  const vesselName = getUndisClosedStr(hides, item.vesselName)
  const isSailing = item.source === 'AIS'
  return (
    <View style={styles.card}>
      <Touchable disabled={!onPress} style={styles.main} onPress={onPress}>
        <View style={styles.head}>
          {countryCode2d && <CountryFlag code={countryCode2d} style={styles.flag} />}
          <Text numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
            {vesselName}
          </Text>
          <StatusTag isUrgent={isSailing} text={isSailing ? 'AIS' : translate('lang_Open')} />
        </View>
        <View style={styles.facts}>
          <Fact
            isWide
            label="CH_DWT"
            value={[volume && formatCurrency(volume, 0), getShipType(shipType), year && builtIn(year)]
              .filter(Boolean)
              .join(' · ')}
          />
          {isSailing ? (
            <Fact label="CH_ETA" value={item.eta ? format(item.eta) : undefined} />
          ) : (
            <Fact label="CH_dash_label_opendate" value={item.openDate ? format(item.openDate) : undefined} />
          )}
          <Fact label="CH_Port" value={isSailing ? item.destinationPortName : item.openPortName} />
          <Fact isWide label="CH_tools_vessel_class" value={item.vesselClass} />
        </View>
      </Touchable>
      <Tick name={vesselName} isChecked={isChecked} onPress={onCheckedChanged} />
    </View>
  )
})

/** An owner, who chooses the vessel. */
export const MatchedCompanyCard = observer(function MatchedCompanyCard({
  item: { iconUrl, shipOwnerName = EMPTY_PLACEHOLDER },
  isChecked,
  onCheckedChanged,
}: MatchedCardProps<MatchedCompany>) {
  return (
    <View style={styles.card}>
      <View style={[styles.main, styles.company]}>
        <PlaceholderImage source={{ uri: iconUrl }} style={styles.logo} />
        <Text numberOfLines={2} style={styles.name}>
          {shipOwnerName}
        </Text>
      </View>
      <Tick name={shipOwnerName} isChecked={isChecked} onPress={onCheckedChanged} />
    </View>
  )
})

const Tick = ({ name, isChecked, onPress }: { name: string; isChecked: boolean; onPress(): void }) => (
  <CheckBox
    isMultiple
    kind="tick"
    checked={isChecked}
    accessibilityLabel={name}
    style={styles.tick}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: AppDimens.space_small,
    marginBottom: AppDimens.space_min,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  main: { flex: 1, gap: AppDimens.space_min, padding: AppDimens.space_small, paddingRight: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { width: 24, height: 16 },
  name: { ...textNormalBlack, flexShrink: 1, fontWeight: AppDimens.weight_600 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: AppDimens.margin, rowGap: AppDimens.space_4 },
  fact: textSmallBlack,
  wide: { width: '100%' },
  company: { flexDirection: 'row', alignItems: 'center' },
  logo: { width: 44, height: 44, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  tick: { paddingHorizontal: AppDimens.space_small },
})
