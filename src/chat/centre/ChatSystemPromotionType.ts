/** The sources of what the platform tells everybody, as servers and pushes name them. */
export const ChatSystemPromotionType = { SYSTEM: 'System', PROMOTION: 'Promotion' } as const
