/** What the player sees of a bad line. */
import { expect, test, vi } from 'vitest'
import { CSProtos } from '../../../proto/generated/ProtoDefine.ts'
import { FakeSocket } from '../../../test/network/FakeSocket.ts'
import { setUpNetwork } from '../../../test/network/setUpNetwork.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { initCommon } from './initCommon.ts'

test('a late reply is told, and the mask stays from the loss of the connection until it is back', () => {
  const { open, ask, note, pass, told } = setUpNetwork()
  // Windows are only noted by name, in the same record as the toasts and network events, so the
  // expectations below also check the order between them.
  vi.spyOn(UIManager, 'openWin').mockImplementation(type => note(`open ${WinType[type]}`))
  vi.spyOn(UIManager, 'closeWinAlone').mockImplementation(type => note(`close ${WinType[type]}`))
  EventManager.regEvent(EventType.AddTipsMsg, ({ msg }) => note(msg), {})
  initCommon.init()

  const socket = open()
  ask(CSProtos.SystemTime)
  pass(5.1)
  // The late request is noted as failed first, then the toast tells the player.
  expect(told()).toEqual(['1105 failed: 协议超时：1105', '协议超时：1105'])
  socket.end()
  pass(5.1)
  // The same stretch of time without a connection brings the mask once and no further toast.
  expect(told()).toEqual(['open ReconnectMask'])
  // `last` is the socket of the new attempt, not the one that was ended above. The mask closes
  // before the result is announced.
  FakeSocket.last.accept()
  expect(told()).toEqual(['close ReconnectMask', 'ReconnectResult true'])
})
