/*
 * Builds 22 sample seafarers from their row numbers, picking names, ranks, ship types and agencies
 * through `turn`. Odd rows carry the name and logo of a manning agency; even rows stand for
 * themselves.
 */
import { badgeOf } from '../pictures'
import { companies } from '../records/companies'
import { sampleId } from '../records/lists'
import { turn } from './cargoes'

const NAMES = [
  ['Ramon', 'Dela', 'Cruz', 'PH', 'Philippines'],
  ['Oleksandr', '', 'Bondar', 'UA', 'Ukraine'],
  ['Wei', '', 'Zhang', 'CN', 'China'],
  ['Anil', 'Kumar', 'Sharma', 'IN', 'India'],
  ['Budi', '', 'Santoso', 'ID', 'Indonesia'],
  ['Jose', 'Luis', 'Magsaysay', 'PH', 'Philippines'],
] as const

/**
 * Row 6 asks for position 6 of the names but 7 of the ranks: the extra step after six rows keeps a
 * name from staying with one rank.
 */
const RANKS = ['Master', 'Chief Engineer', 'Second Officer', 'Able Seaman', 'Oiler', 'Chief Cook']
const SHIPS = ['Bulk Carrier', 'Product Tanker', 'Container']

const agencies = companies.filter(({ bizType }) => bizType === 'manning_agency')

/** Seafarers who look for a berth. Every other one is sent by an agency. */
export const crewCVs = () =>
  Array.from({ length: 22 }, (_, index) => {
    const [firstName, middleName, lastName, flag, nationality] = turn(NAMES, index)
    const isAgency = index % 2 === 1
    const agency = turn(agencies, index)
    // The month runs from 1 to 9, so the literal 0 before it fits: row 10 is born on 1984-02-14. A
    // false `isAgency` spreads to nothing, which leaves the company keys out.
    return {
      id: sampleId('1876000000000000001', index),
      ...{ firstName, middleName, lastName, flag, nationality, isAgency },
      postCvId: `CV${1200 + index}`,
      avatarUrl: badgeOf(`${firstName} ${lastName}`),
      dateOfBirth: index === 4 ? 'not given' : `${1974 + index}-0${(index % 9) + 1}-14`,
      crewUserJobPreference: {
        firstPrefRank: turn(RANKS, index + Math.floor(index / 6)),
        firstPrefVesselType: turn(SHIPS, index),
      },
      ...(isAgency && { companyName: agency.name, companyLogoUrl: agency.logoUrl }),
    }
  })
