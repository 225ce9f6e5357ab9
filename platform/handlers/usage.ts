// The usage service takes everything and says nothing.
export const usageReportApi = () => null
export const upUserBehavior = () => null
