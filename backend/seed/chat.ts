import { DAY } from '../dates'
import type { Customer } from '../world'
import { DISCUSSED_TICKET } from './support'

/** What customers can chat about: five product groups, and one more. */
export const chatTopics = [
  'Máy giặt, Sấy quần áo',
  'Tivi, Loa, Karaoke',
  'Tủ lạnh, Tủ đông',
  'Điện thoại, Laptop, Tablet',
  'Gia dụng, Phụ kiện',
  'Đồng hồ',
].map((label, index) => ({ name: `TOPIC_${index + 1}`, label, status: 'ACTIVE', creatTime: index + 1 }))

export const chatStaff = {
  id: 'STAFF_1',
  fullname: 'Trần Thu Hà',
  username: '12345',
  imagePath: '/static/art/avatar/TH.svg',
}
export const CHAT_GREETING = 'Chào Anh/Chị, em có thể hỗ trợ gì ạ?'

/** In turn, to whatever the customer writes. */
export const chatAnswers = [
  'Dạ em đã nhận được, Anh/Chị chờ em kiểm tra một chút ạ.',
  'Anh/Chị cho em xin thêm một tấm hình của sản phẩm được không ạ?',
  'Dạ em cảm ơn. Em đã chuyển thông tin cho kỹ thuật viên, bên em sẽ liên hệ sớm ạ.',
]

const ART = '/static/art/product'
const FILMS = '/api/media-service/api/media/file'

type Line = {
  isOwn: boolean
  type: 'text' | 'image' | 'video' | 'unsent'
  payload: string
  /** In ms before the customer's demo data was made. */
  age: number
}
type Talk = {
  topic: string
  /** What it is about in place of a topic. */
  ticket?: number
  isClosed: boolean
  lines: Line[]
}

const MINUTE = 60_000
const TYPES = { '#': 'image', '>': 'video', x: 'unsent' } as const

/**
 * One line a message, a minute or two apart. The customer's begin with "-"; then "#" marks photos, ">" a film, "x" what
 * was withdrawn.
 */
function talk(topic: number, daysAgo: number, isClosed: boolean, script: string): Talk {
  const rows = script.trim().split('\n')
  const lines = rows.map((row, index): Line => {
    const [, own, mark, payload] = /^\s*(-?)([#>x]?) ?(.*)$/.exec(row) ?? []
    const type = TYPES[mark as keyof typeof TYPES] ?? 'text'
    return { isOwn: own === '-', type, payload, age: daysAgo * DAY - index * 1.5 * MINUTE }
  })
  return { topic: `TOPIC_${topic}`, isClosed, lines }
}

const talks: Talk[] = [
  {
    ...talk(
      0,
      4,
      false,
      `
      Chào Anh/Chị, em đã nhận phiếu hỗ trợ về tivi ạ. Tivi báo lỗi gì khi kết nối wifi ạ?
      - Nó báo không tìm thấy mạng, điện thoại thì vẫn vào được.
      Anh/Chị tắt nguồn tivi một phút rồi bật lại giúp em ạ.
      `,
    ),
    topic: '',
    ticket: DISCUSSED_TICKET,
  },
  talk(
    2,
    30,
    true,
    `
    ${CHAT_GREETING}
    - Tivi không kết nối được wifi sau khi cập nhật phần mềm.
    Anh/Chị vào Cài đặt, chọn Mạng, rồi quên mạng cũ và kết nối lại giúp em ạ.
    - Được rồi, cảm ơn em!
    Dạ không có gì ạ. Em xin phép kết thúc cuộc hội thoại.
    `,
  ),
  talk(
    1,
    2,
    false,
    `
    ${CHAT_GREETING}
    - Máy giặt nhà mình mới mua tuần trước, hôm qua đang giặt thì dừng.
    Dạ màn hình của máy có hiện mã lỗi nào không ạ?
    - Có, nó hiện E18.
    E18 là máy không xả được nước ạ. Anh/Chị xem giúp em ống xả có bị gập không.
    - Ống xả bình thường.
    Vậy có thể bộ lọc xơ vải bị đầy. Bộ lọc nằm ở góc dưới bên phải, phía sau nắp nhỏ ạ.
    -# ${ART}/washer.svg
    Đúng chỗ đó rồi ạ. Anh/Chị tắt máy, đặt khay hứng nước rồi vặn nắp ngược chiều kim đồng hồ.
    - Để mình thử.
    Dạ, em chờ ạ.
    -x Nhầm phòng rồi
    - Trong bộ lọc có nhiều xơ vải lắm.
    -# ${ART}/filter.svg,${ART}/washer.svg
    Anh/Chị rửa bộ lọc dưới vòi nước, lắp lại thật chặt rồi chạy chương trình Xả và Vắt giúp em.
    - Máy chạy lại rồi em!
    Tuyệt quá ạ! Bộ lọc nên được rửa mỗi tháng một lần.
    - Nhưng lúc vắt thì máy rung mạnh.
    Anh/Chị quay giúp em một đoạn ngắn lúc máy vắt ạ.
    -> ${FILMS}/washer.mp4
    Em xem rồi ạ. Chân máy bên trái đang hở, nên máy bị nghiêng.
    # ${ART}/washer.svg
    Anh/Chị vặn chân đó ra cho chạm sàn, rồi siết đai ốc lại giúp em.
    - Việc này có cần gọi thợ không em?
    Dạ không cần đâu ạ. Nếu vẫn còn rung, Anh/Chị gọi 1800 0002 để em đặt lịch kỹ thuật viên.
    - Hết rung rồi, cảm ơn em!
    Dạ không có gì ạ.
    - Bảo hành còn đến khi nào em nhỉ?
    Máy của Anh/Chị còn bảo hành 23 tháng ạ. Chi tiết có trong mục Bảo hành.
    - Ok em, cảm ơn em nhiều.
    Dạ. Vài hôm nữa em hỏi thăm máy của Anh/Chị nhé!
    `,
  ),
]

/** What was said before: one talk is over, the other goes on. Whoever has bought nothing has asked nothing. */
export const seedTalks = ({ openingPoints }: Customer): Talk[] => (openingPoints === 0 ? [] : talks)
