import { afterEach, describe, expect, it } from 'vitest'
import { apiEndpoints, isTrusted, makeApi, testHost } from './endpoints'
import { operations, post, query } from './operations'
import { settings } from './settings'

const main = 'https://main.test'

describe('the table of addresses', () => {
  const now = () => [
    apiEndpoints.sign,
    apiEndpoints.contentPage,
    apiEndpoints.getProblemList,
    apiEndpoints.friends,
    apiEndpoints.downLoadFile,
    apiEndpoints.host,
  ]
  const on = (base: string, partyCenter = `${base}/party-center`, host = base) => [
    `${partyCenter}/rest/partyAffairs/orgLife/sign`,
    `${base}/cms/news/content/page`,
    `${base}/party-center/rest/partyAffairs/exam/pageUserTopic`,
    'https://friend.test/api-friend/friend/friends',
    `${base}/api-file/sysFile/download/`,
    host,
  ]
  const replaceWith = (address: string) => {
    sessionStorage.setItem('dynamicHost', address)
    makeApi()
  }
  afterEach(() => replaceWith(main))

  it('moves to a replacement server and stays there, but for the friends', () => {
    expect(now()).toEqual(on(main))
    replaceWith('spare.test')
    expect(now()).toEqual(on(main))
    replaceWith('https://spare.test/')
    sessionStorage.removeItem('dynamicHost')
    makeApi()
    expect(now()).toEqual(on('https://spare.test'))
    expect(operations.getGroupSjdzz('1').url).toBe(`${main}/api-user/djsjk/driver/getGroupSjdzz/1`)
  })

  it('moves to a developer\'s server until it is built anew', () => {
    testHost('http://10.0.0.7:80')
    expect(now()).toEqual(on('http://10.0.0.7:80', 'http://10.0.0.7:80', main))
    expect(isTrusted('http://10.0.0.7/page')).toBe(true)
    makeApi()
    expect(now()).toEqual(on(main))
  })

  it('trusts a host, not an address that mentions it', () => {
    settings.trustedHosts = ['partner.test']
    const addresses = [`${main}/x`, 'https://partner.test/a?b', 'https://partner.test.evil.example/', 'https://evil.example/?main.test', 'https://main.test@evil.example/', 'http://main.test/x', 'javascript:alert(1)', 'https://', 'null']
    expect(addresses.filter(isTrusted)).toEqual(addresses.slice(0, 2))
  })

  it.each([[main, false], ['http://main.test', true]])('beside %s, trusts a usage server in the clear: %s', (mainBase, trusts) => {
    const { usageReportBase } = settings
    Object.assign(settings, { mainBase, usageReportBase: 'http://usage.test' })
    makeApi()
    expect(isTrusted('http://usage.test/upUserBehavior')).toBe(trusts)
    Object.assign(settings, { mainBase: main, usageReportBase })
  })
})

const json = (body: object) => ({ method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } })

it.each([
  ['a record as JSON', post('contentPage')({ pageNo: 1 }), { url: '/cms/news/content/page', ...json({ pageNo: 1 }) }],
  ['nothing as JSON', post('contentPage')(), { url: '/cms/news/content/page', method: 'POST' }],
  ['an empty query', query('contentRead')(), { url: '/cms/news/content/read?' }],
  ['a query with what is hard to write', query('contentRead')({ a: 'x&y z', b: undefined, c: [1, { f: 2 }], d: 0, e: '', g: [] }), { url: '/cms/news/content/read?a=x%26y%20z&c%5B0%5D=1&c%5B1%5D%5Bf%5D=2&d=0&e=' }],
  ['an id in the path', operations.contentHistory('07月01日'), { url: '/cms/news/content/history/07%E6%9C%8801%E6%97%A5' }],
  ['an id that looks like a path', operations.partyMemberIsReport('../1?a'), { url: '/api-user/sbd/sbdUser/sfbd/..%2F1%3Fa' }],
  ['one field in the path', operations.villageGetJcqk({ userId: 5 }), { url: '/api-user/lw/lwUserFmqk/getJcqk/5' }],
  ['a body with a copy as query', operations.getMyXmlb({ page: 1 }), { url: '/api-user/sbd/sbdProjecct/projectList?page=1', ...json({ page: 1 }) }],
  ['the new password twice', operations.updatePassword('n', 'o'), { url: '/party-center/restApi/party/osUser/updatePassword?oldPassWord=o&newPassWord=n&reNewPassWord=n', ...json({ oldPassWord: 'o', newPassWord: 'n', reNewPassWord: 'n' }) }],
  ['a nickname', operations.modifyNickName('a & b'), { url: '/api-user/users/nickName?nickName=a%20%26%20b', method: 'POST' }],
  ['a department to leave', operations.userChannelDeptOne(3), { url: '/cms/channel/deleteUserChannelDeptOne?deptId=3', method: 'POST' }],
  ['a department to follow', operations.addUserChannelDeptOne(3), { url: '/cms/channel/userChannelDeptOne?deptId=3', method: 'POST' }],
  ['a street', operations.villageGetVInfo({ lwlx: '5', id: 12 }), { url: '/api-user/lw/lwOsGroup/getListOfXzjd/12' }],
  ['a village', operations.villageGetVInfo({ lwlx: 7, id: 12 }), { url: '/api-user/lw/lwOsGroup/getList/12' }],
  ['a group', operations.villageGetSubGroup({ groupId: 1, rylx: '' }), { url: '/api-user/lw/getSubGroup/1' }],
  ['a group\'s people of one kind', operations.villageGetSubGroup({ groupId: 1, rylx: 2 }), { url: '/api-user/lw/getSubGroup/1/2' }],
  ['a comment of a content', operations.commentDeleteCommentByNews(1, 2), { url: '/cms/news/comment/commentInfo/1/2' }],
])('asks for %s', (_, request, { url, ...rest }) => {
  expect(request).toEqual({ url: main + url, ...rest })
})

it('tells how long a content was read, in whole seconds', () => {
  const { body } = operations.upUserBehavior({ uid: 1, browsing_time: 0, timestamp: Date.now() - 2100 })
  expect(JSON.parse(String(body))).toMatchObject({ uid: 1, browsing_time: 2 })
})
