import type { PickedMedia } from '@/device/media/pickers'
import { refusalOf, sortPicks } from './chatRules'

const open = {
  isConnected: true,
  isCancelRequest: false,
  room: { rstatus: 'ACTIVE' },
  text: 'a',
  gender: 'Chị',
}

test.each([
  [{}, undefined],
  [{ text: 'a'.repeat(1000) }, undefined],
  [{ text: 'ệ'.repeat(334) }, 'Chị chỉ được nhập tối đa 1000 ký tự'],
  [
    { room: { rstatus: 'CLOSED' }, text: 'a'.repeat(1001) },
    'Vui lòng kết nối với loại dịch vụ để được hỗ trợ!',
  ],
  [{ room: undefined }, 'Vui lòng chọn nhóm sản phẩm để được hỗ trợ!'],
  [{ isCancelRequest: true, room: undefined }, 'Bạn chưa kết nối với nhóm sản phẩm này'],
  [
    { isConnected: false, isCancelRequest: true },
    'Hiện tại chưa kết nối được với hệ thống. Vui lòng thử lại hoặc chờ trong giây lát!',
  ],
])('with %j the customer reads "%s"', (facts, text) => expect(refusalOf({ ...open, ...facts })).toBe(text))

const pick = (path: string, mime: string, size = 1) => ({ path, mime, size }) as PickedMedia
const photo = pick('photo', 'image/jpeg')
const film = pick('film', 'video/mp4', 100_000_000)

test.each([
  ['a film of 100 MB goes out', [photo, film], { images: [photo], film, kept: [], news: [] }],
  [
    'a larger one stays behind',
    [photo, { ...film, size: 100_000_001 }],
    { images: [photo], kept: [], news: ['Video đã vượt quá giới hạn'] },
  ],
  [
    'of two films the customer has to choose one',
    [film, photo, film],
    { images: [photo], kept: [film, film], news: ['Chỉ chọn tối đa 1 video'] },
  ],
  [
    'what the chat does not know is told of',
    [pick('drawing', 'image/gif'), photo],
    { images: [photo], film: undefined, kept: [], news: ['Chỉ gửi được ảnh JPEG và video MP4'] },
  ],
])('%s', (_, picks, sorted) => expect(sortPicks(picks)).toEqual(sorted))
