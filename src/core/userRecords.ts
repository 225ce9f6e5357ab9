export interface UserRecord {
  id: string
  /** The login name: party-member id or mobile number. */
  username?: string
  nickname?: string
  /** The nickname that the user chose. */
  qq?: string
  fullname?: string
  sex?: string
  birthday?: string
  mobile?: string
  /** File id of the picture. */
  photo?: string
  /** "10" is the restricted kind; "6", "7" and "8" guide villages. */
  type?: string
  /** "1" takes part in the chat. */
  isIm?: string
  mainGroupId?: string
  mainGroupName?: string
  dgwGroupId?: string
  dgwGroupName?: string
  canGroups?: { userType: string, dimId: string, groupId?: string }[]
  sysRoles?: { code: string }[]
  permissions?: string[]
  appKeyId?: string
  token?: string
}

export interface PartyRecord {
  userId?: string
  userNo?: string
  fullname?: string
  sex?: string
  mz?: string
  csd?: string
  cjgzsj?: string
  rdsj?: string
  xw?: string
  gzdw?: string
  dzbzw?: string
  bgdh?: string
  /** Encrypted: `rsaCrypto.decrypt` reads it. */
  mobile?: string
  dgwGroupId?: string
  dgwGroupName?: string
}

/** What the user may do in the volunteer service. Its screens read the stored record. */
export interface VolunteerRights {
  /** Serves the community as a party member. */
  sfzzdy: boolean
  /** Leads a community's branch. */
  sfsqdzbsj: boolean
  /** Runs a community's volunteers. */
  sfsqgly: boolean
  /** Has reported in to a community. */
  ifCenter: boolean
}
