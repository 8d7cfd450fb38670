/*
 * Lets the user pick a port and stores it; closing the picker without a choice leaves the port as
 * it was.
 */
import { PopularPortTypeMS } from '@/components/select/ports'
import { MarineServicePortStore } from './servicePort'

/** Asks for another port. Whatever shows services follows it. */
export async function chooseServicePort() {
  // `saveSelectPort` works detached from its store because that binds its actions.
  const { selectPort, saveSelectPort } = MarineServicePortStore
  const { openPortPicker } = await import('@/components/select/PortPickerModal')
  const chosen = await openPortPicker({
    type: PopularPortTypeMS,
    port: { ...selectPort, name: selectPort.portName },
  })
  if (chosen) saveSelectPort(chosen)
}
