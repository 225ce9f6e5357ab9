import { alert, tip } from '@/core/messages'

interface Refusal { code: number, message?: string, resp_msg?: string }

/** What the server says about a refused request, else the fallback. An empty fallback says nothing. */
export function showFailure(
  { message, resp_msg }: Refusal,
  how: 'tip' | 'alert' = 'tip',
  fallback = how === 'tip' ? '接口服务出错，请联系管理员' : '接口出错，请联系管理员',
) {
  (how === 'tip' ? tip : alert)(message || resp_msg || fallback)
}
