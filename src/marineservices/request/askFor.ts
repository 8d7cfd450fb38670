import { NavigationService } from '@/core/navigation/NavigationService'
import { forgetAtSignOut } from '@/core/user/userData'
import type { ServicesParams } from '../records'

export interface Asked extends ServicesParams {
  /** Once it is sent: a cart is emptied then. */
  onSent?(): unknown
}

let asked: Asked | undefined
forgetAtSignOut(() => {
  asked = undefined
})

export interface AskedParams {
  /** For other services, it is another form. For the same, chosen in another way, it goes on. */
  services: string
}

/** Opens the form that asks for the price of these services, or orders them at the prices of the catalogue. */
export function askFor(params: ServicesParams, onSent?: () => unknown) {
  const { isRfq, port } = params
  // Those of the catalogue do not hold where others are asked for.
  const services = params.services.map((line) => (isRfq ? { ...line, totalPrice: undefined } : line))
  asked = { ...params, services, onSent }
  const ids = services.map(({ serviceId }) => serviceId)
  NavigationService.navigate('MarineRequestFormScreen', { services: [port.portId, isRfq, ...ids].join() })
}

/** For the form that has just opened. */
export const whatIsAsked = () => asked
