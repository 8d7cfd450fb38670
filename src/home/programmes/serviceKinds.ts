/*
 * Pairs icons of the home entry points with titles, in the order in which the services are to be
 * shown.
 */
import { images } from '@/components/look/images'
import type { Point } from './parts'

/**
 * Picked by position, skipping the first and sixth entries, so reordering homeEntryPoint changes
 * these icons.
 */
const [, supply, bunkers, agency, crew, , services, insurance] = images.homeEntryPoint

/** The services that both programmes are about. */
export const serviceKinds: Point[] = [
  { icon: supply, title: 'asp_serviceProviders_3' },
  { icon: bunkers, title: 'asp_serviceProviders_2' },
  { icon: agency, title: 'asp_serviceProviders_1' },
  { icon: insurance, title: 'asp_serviceProviders_4' },
  { icon: crew, title: 'asp_serviceProviders_5' },
  { icon: services, title: 'asp_serviceProviders_6' },
]
