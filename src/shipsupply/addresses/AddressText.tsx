import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { StatusTag } from '@/kit/record/StatusTag'
import type { Address } from '../api/AddressApi'

/** An address, and who is met there. */
export const AddressText = observer(function AddressText({ address }: { address: Address }) {
  const { contactPerson, companyName, contactNo, contactNoCountry, postalCode, isDefault } = address
  const number =
    contactNo && [contactNoCountry && `+${contactNoCountry}`, contactNo].filter(Boolean).join(' ')
  const who = [contactPerson, companyName, number].filter(Boolean).join(' · ')
  return (
    <View style={styles.texts}>
      <Text style={textNormalBlack}>{[address.address, postalCode].filter(Boolean).join(', ')}</Text>
      {who ? <Text style={textSmallGrey}>{who}</Text> : null}
      {isDefault === 1 && (
        <View style={styles.tag}>
          <StatusTag text={translate('SS_address_default')} />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  texts: { flexShrink: 1, gap: AppDimens.space_4 },
  tag: { flexDirection: 'row' },
})
