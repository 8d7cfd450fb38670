export { PortSectionList as FlagSectionList } from '../select/PortSectionList'
