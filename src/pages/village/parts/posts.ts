/** The servers write "无" where there is no post. */
export const joinPosts = (...posts: (string | null | undefined)[]) => posts.filter(post => post && post !== '无').join('、')

export interface MemberPosts { dzbzwText?: string | null, lwzwText?: string | null }

/** The posts of a committee member in a list. */
export function committeePosts({ dzbzwText, lwzwText }: MemberPosts) {
  const party = joinPosts(dzbzwText)
  const committee = joinPosts(lwzwText)
  return party ? `${party} ${committee && `、${committee}`}` : committee || '无'
}

/** A cadre in the village heads the team unless this is 0. */
export const cadreRole = (isHead: unknown) => Number(isHead ?? 1) === 0 ? '队员' : '第一书记'
