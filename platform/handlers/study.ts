import type { Values } from '../data'

import type { User } from '../people'
import { people } from '../people'

// The monthly report

export function countMonthAchievement({ year, month }: Values, { mainGroupId }: User) {
  const members = people.all(({ mainGroupId: group }) => group === mainGroupId)
  const days = Number(year) * 12 + Number(month)
  if (`${year}-${month}` > new Date().toISOString().slice(0, 7))
    return { userTotal: members.length, wdtTotal: 0, averageDtl: 0, averageBfb: 0, userList: [] }
  const rows = members
    .map(({ nickname }, nr) => ({ userName: nickname, wdtNum: (nr * 5 + days * 3) % 11, right: 100 - (nr * 13 + days * 7) % 41 }))
    .sort((a, b) => a.wdtNum - b.wdtNum || b.right - a.right)
  const answered = rows.map(({ wdtNum }) => Math.round(100 - wdtNum / 0.3))
  return {
    userTotal: rows.length,
    wdtTotal: rows.reduce((sum, { wdtNum }) => sum + wdtNum, 0),
    averageDtl: Math.round(answered.reduce((sum, rate) => sum + rate, 0) / rows.length),
    averageBfb: Math.round(rows.filter(({ right }) => right > 90).length / rows.length * 100),
    userList: rows.map(({ userName, wdtNum, right }, nr) => ({ rank: nr + 1, userName, wdtNum, dtl: `${answered[nr]}%`, zql: `${right}%` })),
  }
}
