import { SupplySectionTitle } from './SupplySectionTitle'

export const samples = { SupplySectionTitle }
