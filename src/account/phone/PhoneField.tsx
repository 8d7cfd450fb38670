import { StyleSheet } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PhoneRow, type PhoneRowProps } from '@/components/select/PhoneRow'

/** A phone number of any country, framed like the other fields of the account's forms. */
export const PhoneField = ({ label, required, ...phone }: PhoneRowProps) => (
  <FieldRow label={label} required={required} frame="box">
    <PhoneRow {...phone} label="" placeholder={label} style={styles.phone} />
  </FieldRow>
)

const styles = StyleSheet.create({
  phone: { flex: 1, minHeight: 0, paddingHorizontal: 0, paddingVertical: 0, borderBottomWidth: 0 },
})
