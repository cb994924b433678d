/** The two heads that stand side by side in every window of lovers. */
import type { Component } from '../../gui/index.ts'
import { friendData } from '../friend/friendData.ts'
import { mainData } from '../main/mainData.ts'

export function showMe(head: Component) {
  const { icon, nickName } = mainData.playerInfo
  show(head, icon.value, nickName.value)
}

/** Of somebody who is no friend any more nothing is known. */
export function showOther(head: Component, roleId: number) {
  const friend = friendData.getFriendDataByID(roleId)
  show(head, friend?.icon ?? 0, friend?.nickName ?? '')
}

function show(head: Component, icon: number, nickName: string) {
  head.icon = mainData.getHeadIcon(icon) ?? ''
  head.title = nickName
}
