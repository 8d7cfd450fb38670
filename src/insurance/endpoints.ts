// One enquiry for each kind of insurance.

export const cargo = 'insurance/cargo'
export const hullMachinery = 'insurance/hull-and-machinery'
export const medical = 'insurance/medical'
export const protection = 'insurance/protection-and-indemnity'
export const securityBond = 'insurance/security-bond'
export const towageEnquiry = 'insurance/towage'
