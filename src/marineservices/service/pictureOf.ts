import type { ServiceSummary } from '../records'

/** The picture by which lists show a service. */
export const pictureOf = ({ photos, servicePicUrls }: ServiceSummary) =>
  photos?.[0]?.fileUrl ?? servicePicUrls?.[0]
