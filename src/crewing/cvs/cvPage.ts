import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { CvHeading } from './records'

/**
 * The page of a CV. Part of its heading is in the rows of lists only, so they bring it along, and nothing personal.
 * `beSaved`: from the saved ones.
 */
export function cvPage(row: CvHeading, beSaved?: boolean): RouteLink {
  const { id, isAgency, postCvId, companyName, flag, nationality, crewUserJobPreference } = row
  const item = { id, isAgency, postCvId, companyName, flag, nationality, crewUserJobPreference }
  return ['CVDetailScreen', { cv_id: id, item, beSaved }]
}
