export * from '../../../settings/codes'
