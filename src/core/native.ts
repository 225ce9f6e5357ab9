export const isIosApp = () => 'webkit' in window && !!(window as any).webkit?.messageHandlers?.ios
export const getDeviceId = () => 'unknown'
export const getDeviceIdIOS = () => 'unknown'
declare global { interface Window { onFetchFail?: () => void } }
