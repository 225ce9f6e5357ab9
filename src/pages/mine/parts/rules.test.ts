/*
 * Checks in one table how far the bar of a rule is filled and which label follows from `leadsOn`
 * and `isDone` together.
 */
import { expect, test } from 'vitest'
import { settings } from '@/core/settings'
import { isDone, leadsOn, shareOf } from './rules'

test.each([
  [{ dayMaxScore: 5, hasScore: 2 }, '40%', '去看看'],
  [{ dayMaxScore: 5, hasScore: 5 }, '100%', '已完成'],
  [{ dayMaxScore: '5', hasScore: 5 }, '100%', '已完成'],
  [{ dayMaxScore: 5, hasScore: 6 }, '120%', '去看看'],
  [{ dayMaxScore: 0, hasScore: 0 }, '0%', '去看看'],
  [{ dayMaxScore: 0, hasScore: 15 }, '150%', '去看看'],
  [{ dayMaxScore: 1, hasScore: 1, url: 'URL' }, '100%', ''],
  [{ dayMaxScore: 1, hasScore: 0, url: '' }, '0%', ''],
  [{ dayMaxScore: 8, hasScore: 0, pointId: settings.fullBarRule }, '0%', '去看看'],
  [{ dayMaxScore: 8, hasScore: 1, pointId: settings.fullBarRule }, '100%', '去看看'],
])('%j fills %s and says "%s"', (given, share, action) => {
  // The given fields come last, so a row can replace the usual `url`. With "URL" or an empty one
  // the label stays empty, even if the points are complete.
  const rule = { pointId: 'other', name: '', desc: '', url: '/longVideo', ...given }
  expect([shareOf(rule), leadsOn(rule) ? isDone(rule) ? '已完成' : '去看看' : '']).toEqual([share, action])
})
