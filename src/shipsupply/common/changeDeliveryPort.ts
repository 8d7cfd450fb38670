import { PopularPortTypeShipSupply } from '@/components/select/ports'
import { deliveryPort, type ShopPort, shopPort } from '@/core/shop/deliveryPort'

/** Asks for a port that supplies are delivered to. Answers nothing where it stays the same. */
export async function pickDeliveryPort(port: ShopPort): Promise<ShopPort | undefined> {
  const { openPortPicker } = await import('@/components/select/PortPickerModal')
  const chosen = await openPortPicker({
    type: PopularPortTypeShipSupply,
    componentType: 'SS',
    port: { ...port, name: port.portName },
  })
  return chosen && chosen.portId !== port.portId ? shopPort({ ...chosen, portName: chosen.name }) : undefined
}

/** Asks for another delivery port. `categoryId`: of the products that the user is looking at. Answers whether it has changed. */
export async function changeDeliveryPort(categoryId?: string) {
  const chosen = await pickDeliveryPort(deliveryPort.port)
  return chosen ? deliveryPort.choose(chosen, categoryId) : false
}
