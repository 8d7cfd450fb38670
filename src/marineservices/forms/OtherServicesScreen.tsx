import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { callPhone } from '@/common/phone'
import { NoteBar } from '@/components/display/NoteBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { CUSTOMER_CARE_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { MarineServiceApi } from '../MarineServiceApi'

/** Repairs, surveys and the like: each has a form, and for all else there is somebody to call. */
export default observer(function OtherMarineAndTechnicalServices({ navigation }: ScreenProps) {
  const [services] = useState(() => new Loaded(MarineServiceApi.getServicesInfo))
  const [hasNote, setHasNote] = useState(true)
  useRefresh(() => services.load(3), onOpen, onReconnect)
  return (
    <RecordPage title={translate('MS_other_marine')} navigation={navigation} onRefresh={services.reload}>
      <NoteBar
        text={translate('MS_click_call_here')}
        noteShow={hasNote}
        onPress={() => setHasNote(false)}
        style={styles.note}
      />
      <Section>
        <FieldRow
          icon={images.icon.icon_phone}
          value={translate('MS_service_call')}
          onPress={() => callPhone(CUSTOMER_CARE_PHONE)}
        />
      </Section>
      <LoadState store={services}>
        {(data) => (
          <Section>
            {data.map(({ id, serviceCode, serviceName, serviceDesc }) => (
              <FieldRow
                key={id}
                frame="line"
                onPress={() => navigation.navigate('RequestForm', { serviceCode })}
              >
                <View style={styles.texts}>
                  <Text style={cardTitle}>{serviceName}</Text>
                  {serviceDesc ? <Text style={textSmallGrey}>{serviceDesc}</Text> : null}
                </View>
              </FieldRow>
            ))}
          </Section>
        )}
      </LoadState>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  note: { marginHorizontal: 0, marginBottom: 0 },
  texts: { flex: 1, gap: AppDimens.space_4, paddingVertical: AppDimens.space_4 },
})
