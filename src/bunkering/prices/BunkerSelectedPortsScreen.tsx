/*
 * Lets the user add, remove and mark ports, and hands the resulting list to the caller when the
 * page closes. ChosenPorts holds the ports, the marks and the edit mode; the page reads them and
 * passes presses back to it. New ports come from the picker, whose confirmation goes straight to
 * store.choose. There is no save button, as leaving the page is what delivers the choice.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { useEvent } from '@/common/useEvent'
import { ActionBar } from '@/components/buttons/ActionBar'
import { ImageButton } from '@/components/buttons/ImageButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { List } from '@/components/lists/List'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import { FlagRow } from '@/components/select/FlagRow'
import {
  PopularPortTypeBunker,
  type Port,
  type PortPickerHandle,
  PortPickerModal,
} from '@/components/select/PortPickerModal'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { SelectedPortsParams } from '../routes'
import { ChosenPorts } from './ChosenPorts'

/** Which ports the price board shows. */
export default observer(function BunkerSelectedPortsScreen({
  navigation,
  route,
}: ScreenProps<SelectedPortsParams | undefined>) {
  // The initializer makes one store per mounted page; a new one at each redraw would lose the
  // marks and the edit mode.
  const [store] = useState(() => new ChosenPorts())
  const picker = useRef<PortPickerHandle>(null)
  const { ports, isEdit, marked } = store
  // The ports are read when this runs, not when the page opens, so the caller gets the last state.
  // slice gives it an array of its own, and without a callback in the params nothing happens.
  const handBack = useEvent(() => route.params?.checkCallBack?.(store.ports.slice()))
  // With no dependencies the cleanup runs when the page unmounts, whichever way the user leaves
  // it.
  useEffect(() => () => handBack(), [])
  // The picker is given the present ports before it opens, so that it starts from the current
  // choice.
  const add = () => {
    picker.current?.setMultipleSelectedItems(ports)
    picker.current?.showOrCloseDialog(PopularPortTypeBunker)
  }
  // Decides the title, the edit button and whether the list or EmptyView shows. Removing the last
  // port therefore leads to EmptyView even while isEdit is still on.
  const hasPorts = ports.length > 0

  // In edit mode a press marks the row for the joint removal below the list; otherwise each row
  // has its own button, which removes the port at once. As rows depend on isEdit and marked too,
  // both go to the list as extraData.
  const row = ({ portId, name, nameZh, countryCode }: Port) => {
    // A second name that equals the first is left out, so a port with 'Antwerp' in both fields
    // shows it once.
    const detail = nameZh === name ? undefined : nameZh
    if (isEdit)
      return (
        <FlagRow
          code={countryCode}
          text={name}
          detail={detail}
          isMultiple
          isSelected={marked.includes(portId)}
          onPress={() => store.toggle(portId)}
        />
      )
    // The label includes the port's name, so that a screen reader can tell the rows' buttons
    // apart.
    const removal = (
      <ImageButton
        icon={images.icon.icon_delete}
        accessibilityLabel={`${translate('common_remove')} ${name}`}
        onPress={() => store.remove(portId)}
      />
    )
    return <FieldRow frame="line" flag={countryCode} value={name} extra={detail} end={removal} />
  }
  return (
    <>
      <HeaderBar
        title={translate(hasPorts ? 'TL_Selected_Ports' : 'BU_port_setting')}
        navigation={navigation}
        rightText={hasPorts ? translate(isEdit ? 'BU_Done' : 'Edit') : undefined}
        onRightPress={() => store.setEdit(!isEdit)}
      />
      <PageContainer>
        {hasPorts ? (
          <>
            <List
              data={ports.slice()}
              extraData={[isEdit, marked]}
              keyExtractor={({ portId }) => portId}
              renderItem={({ item }) => row(item)}
            />
            {isEdit ? (
              <ActionBar actions={[{ title: translate('common_remove'), onPress: store.removeMarked }]}>
                <CheckBox
                  kind="tick"
                  isMultiple
                  checked={store.isSelectAll}
                  label={translate('common_selectAll')}
                  onPress={store.toggleAll}
                />
              </ActionBar>
            ) : (
              <ActionBar
                actions={[{ title: translate('lang_add_port'), disabled: store.isFull, onPress: add }]}
              />
            )}
          </>
        ) : (
          <EmptyView
            title={translate('BU_no_ports_to_manage')}
            action={translate('lang_add_port')}
            onAction={add}
          />
        )}
      </PageContainer>
      <PortPickerModal ref={picker} checkedDisabled multipleSelectedConfirmCallback={store.choose} />
    </>
  )
})
