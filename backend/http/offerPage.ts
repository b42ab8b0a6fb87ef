import { wordsOn } from '../pictures/banners'

const offers: Record<string, string> = {
  'double-points': 'Thứ bảy và chủ nhật hằng tuần, mọi hoá đơn từ 200.000₫ được tính gấp đôi điểm.',
  'new-member': 'Thành viên mới nhận 50.000 điểm sau hoá đơn đầu tiên.',
  'fresh-market': 'Rau củ tươi tại Pellora giảm đến 30%, mỗi ngày một danh sách mới.',
  'cool-summer':
    'Thợ Velmora vệ sinh máy lạnh tại nhà, chỉ từ 199.000₫ một máy. Đặt lịch trong ứng dụng, ở mục Dịch vụ tiện ích.',
  'big-race': '10 thành viên tích nhiều điểm nhất nhận quà khi chương trình kết thúc.',
  'step-by-step': 'Mua đủ 5 đơn hàng tại các cửa hàng trong tập đoàn và nhận quà tặng.',
}

/** The web page behind a banner, so that links have somewhere to lead without the internet. */
export function offerPage(name: string): string {
  const offer = Object.hasOwn(offers, name) ? offers[name] : ''
  return `<!doctype html>
<html lang="vi">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>Ưu đãi Zelvano</title>
  <style>
    body { max-width: 686px; margin: 0 auto; font: 16px/1.6 system-ui, sans-serif; color: #461b02; background: #fff9ea; }
    img { display: block; width: 100%; }
    main { padding: 20px; }
    h1 { font-size: 20px; margin: 0 0 8px; }
  </style>
  <img src="/static/art/wide/${encodeURIComponent(name)}.svg" alt="">
  <main>
    <h1>${offer ? wordsOn(name) : 'Ưu đãi dành cho thành viên'}</h1>
    <p>${offer} Đưa mã định danh trong ứng dụng cho thu ngân trước khi thanh toán để nhận ưu đãi và tích điểm.</p>
  </main>
</html>`
}
