/*
 * Shows the ports as rows under their country's flag, or an empty view, and leads to the page that
 * adds more. The store reads the list and takes ports out; the screen only draws what has been
 * loaded. A row without an id gets no delete button, because removal goes by id, and takes its key
 * from country and port name instead.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { AddButton } from '@/components/buttons/AddButton'
import { ImageButton } from '@/components/buttons/ImageButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { PortCoverage } from './PortCoverage'

/** Where the company delivers, as visitors of its pages see it. */
export default observer(function PortCoverageScreen({ navigation }: ScreenProps) {
  // Built in the initialiser, so that one store lasts as long as the screen and is not made anew
  // on each render.
  const [store] = useState(() => new PortCoverage())
  // Reading again on return brings in the ports that were just added on the other page.
  useRefresh(store.ports.load, onOpen, onReturn(navigation))
  const add = () => navigation.navigate('AddPortCoverageScreen')
  const addText = translate('ME_mybusiness_PortCoverageScreen_commonheader_add')
  return (
    <RecordPage title={translate('lang_Port_Coverage')} navigation={navigation} store={store.ports}>
      {(ports) =>
        ports.length > 0 ? (
          <>
            <Section>
              {ports.map(({ id, countryCode, countryName, portName }) => (
                <FieldRow
                  key={id ?? `${countryCode} ${portName}`}
                  frame="line"
                  flag={countryCode}
                  value={portName}
                  extra={countryName}
                  end={
                    id ? (
                      <ImageButton
                        icon={images.icon.delete}
                        accessibilityLabel={`${translate('lang_delete')} ${portName}`}
                        onPress={() => void store.remove(id)}
                      />
                    ) : undefined
                  }
                />
              ))}
            </Section>
            <AddButton title={addText} onPress={add} />
          </>
        ) : (
          <EmptyView title={translate('minisite_no_ports')} action={addText} onAction={add} />
        )
      }
    </RecordPage>
  )
})
