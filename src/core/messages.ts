export function tip(text?: string, _ms = 2000) { return !!text }
export function alert(text?: string, _onConfirm?: () => void) { return !!text }
export function showLoading(_text = '数据加载中...', _ms = 0) { return () => {} }
export function hideLoading() {}
