import type { RouteLink } from '@/core/navigation/AppRoutes'
import type { CvHeading } from './records'

/**
 * The page of a CV. Of the row that leads there it is told the heading, and nothing personal. `beSaved`: from the saved
 * ones.
 */
export function cvPage(row: CvHeading, beSaved?: boolean): RouteLink {
  const { id, isAgency, postCvId, companyName, flag, nationality, crewUserJobPreference } = row
  const item = { id, isAgency, postCvId, companyName, flag, nationality, crewUserJobPreference }
  return ['CVDetailScreen', { cv_id: id, item, beSaved }]
}
