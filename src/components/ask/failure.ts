import { alert, tip } from '@/core/messages'

interface Refusal { message?: string, resp_msg?: string, lost?: true }

/** Why there is nothing to show: for the block that offers a retry. */
export const reasonOf = ({ message, resp_msg, lost }: Refusal) => lost ? '网络开小差了' : message || resp_msg || '加载失败'

/** What the server says about a refused request, else the fallback. An empty fallback says nothing. */
export function showFailure(
  reply: Refusal,
  how: 'tip' | 'alert' = 'tip',
  fallback = how === 'tip' ? '接口服务出错，请联系管理员' : '接口出错，请联系管理员',
) {
  // The client has named the missing operation itself, or opened the login screen.
  if (!Object.keys(reply).length)
    return
  const { message, resp_msg } = reply
  const say = how === 'tip' ? tip : alert
  say(message || resp_msg || fallback)
}
