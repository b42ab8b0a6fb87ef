import { act, render } from '@testing-library/react'
import { createRef } from 'react'
import { CameraView } from './index.web'
import type { CameraHandle } from './types'

class Recorder {
  static isTypeSupported = () => true
  state = 'inactive'
  ondataavailable = (_event: { data: Blob }) => {}
  onstop = () => {}
  start() {
    this.state = 'recording'
  }
  stop() {
    this.state = 'inactive'
    this.ondataavailable({ data: new Blob(['film']) })
    this.onstop()
  }
}

const track = Object.assign(new EventTarget(), {
  stop: () => {},
  getSettings: () => ({}),
  applyConstraints: async () => {},
})
const stream = { getTracks: () => [track], getVideoTracks: () => [track] }

test('a film may begin while the camera still opens, and ends when asked, whatever was pressed meanwhile', async () => {
  let open = (_stream: unknown) => {}
  const getUserMedia = () => new Promise((resolve) => (open = resolve))
  Object.assign(window, { MediaRecorder: Recorder })
  Object.assign(navigator, { mediaDevices: { getUserMedia } })
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue()
  URL.createObjectURL = () => 'blob:film'

  const ref = createRef<CameraHandle>()
  const draw = (flash: 'off' | 'torch') => <CameraView ref={ref} isFront={false} isFilming flash={flash} />
  const { rerender } = render(draw('off'))
  const film = ref.current?.record()
  await act(async () => open(stream))
  rerender(draw('torch'))
  ref.current?.stopRecording()
  expect(await film).toBe('blob:film')
})
