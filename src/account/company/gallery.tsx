import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { NavigationService } from '@/core/navigation/NavigationService'
import { BusinessTypeCard, BusinessTypeTitle, GetBizIcon, GetBizTitle } from './businessTypes'
import { CompanyInfoCard } from './CompanyInfoCard'
import { CompanyInfoSection, PaddingStatusBar } from './CompanyInfoSection'

const company = {
  name: 'Northern Light Shipping',
  contactName: 'Ana Lind',
  phoneDialingCode: '47',
  phoneNumber: '55123456',
  department: 'Operations',
  designation: 'Manager',
}
const user = { isLogin: true, userName: 'Ana Lind', companyName: company.name, companyLogoUrl: '' }
const guest = { isLogin: false, userName: '', companyName: '', companyLogoUrl: '' }
const navi = NavigationService as never
const owner = { bizType: 'shipowner' }
const nothing = () => {}

export const samples = {
  CompanyInfoCard: () => (
    <>
      <CompanyInfoCard navi={navi} info={user} />
      <CompanyInfoCard navi={navi} info={user} icon={GetBizIcon(owner)} setting={false} />
      <CompanyInfoCard navi={navi} info={guest} />
    </>
  ),
  'CompanyInfoSection, PaddingStatusBar': () => (
    <>
      <PaddingStatusBar navigation={navi} />
      <CompanyInfoSection info={company} />
    </>
  ),
  'BusinessTypeTitle, BusinessTypeCard': () => (
    <>
      <BusinessTypeTitle title="What does your company do?" />
      <BusinessTypeCard
        title={GetBizTitle(owner)}
        icon={GetBizIcon(owner)}
        color={AppColors.baseColor}
        onPress={nothing}
      />
      <BusinessTypeCard
        title={GetBizTitle({ bizType: 'cargo_owner' })}
        icon={images.icon.cargoOwner}
        color={AppColors.darkBlue}
        onPress={nothing}
      />
    </>
  ),
}
