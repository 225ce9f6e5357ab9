import type { Router } from 'vue-router'
import { START_LOCATION } from 'vue-router'
import { alert } from './messages'
import { getDeviceId } from './native'
import { background } from './service'
import { loginOut, useSession } from './session'
import { $localStorage } from './storage'
import { sameId } from './values'

let round = 0
let isOpen = true

/** An account lives on one phone: from the home screen on, the app asks whether it has been logged in elsewhere. */
export function trackDevice(router: Router) {
  router.afterEach(({ name }, from, failure) => {
    if (failure || from === START_LOCATION)
      return
    if (name === 'login')
      round++
    else if (name === 'home')
      watchDevice(++round)
  })
}

/** One question after the other, until the next round begins. */
async function watchDevice(mine: number) {
  const { code, data } = await background.dictValue({ catKey: 'LQTT', treeKey: 'YDDLSFXYDK' })
  if (code === 0)
    isOpen = data?.[0]?.value !== 'false'
  while (mine === round) {
    if (await isElsewhere() && mine === round) {
      alert('您的账号在别处登录，您已被迫退出，如非本人操作，请修改密码！')
      $localStorage.set('logoutFlag', '2')
      return loginOut()
    }
    await new Promise(resolve => setTimeout(resolve, $localStorage.get<number>('pollingTime') || 3000))
  }
}

async function isElsewhere() {
  const { user, party, isGuest, logins } = useSession()
  const device = getDeviceId()
  // Guests share one account.
  if (!isOpen || device === 'unknown' || !user || isGuest || !party?.userId || $localStorage.get('logoutFlag') !== '1')
    return false
  const { code, data } = await background.loginDeviceId(user.id)
  return code === 0 && !!data && !sameId(data, device) && logins === useSession().logins
}
