import { PopularPortTypeShipSupply } from '@/components/select/ports'
import { deliveryPort } from '@/core/shop/deliveryPort'

/** Asks for another delivery port. `categoryId`: of the products that the user is looking at. Answers whether it has changed. */
export async function changeDeliveryPort(categoryId?: string) {
  const { port } = deliveryPort
  const { openPortPicker } = await import('@/components/select/PortPickerModal')
  const chosen = await openPortPicker({
    type: PopularPortTypeShipSupply,
    componentType: 'SS',
    port: { ...port, name: port.portName },
  })
  if (!chosen || chosen.portId === port.portId) return false
  return deliveryPort.choose({ ...chosen, portName: chosen.display }, categoryId)
}
