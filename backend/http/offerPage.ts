/** The web page behind a banner, so that links have somewhere to lead without the internet. */
export function offerPage(name: string): string {
  return `<!doctype html>
<html lang="vi">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>Ưu đãi Zelvano</title>
  <style>
    body { margin: 0; font: 16px/1.6 system-ui, sans-serif; color: #461b02; background: #fff9ea; }
    img { display: block; width: 100%; }
    main { padding: 20px; }
    h1 { font-size: 20px; margin: 0 0 8px; }
  </style>
  <img src="/static/art/wide/${encodeURIComponent(name)}.svg" alt="">
  <main>
    <h1>Ưu đãi dành cho thành viên</h1>
    <p>Áp dụng tại tất cả cửa hàng trong tập đoàn. Đưa mã định danh trong ứng dụng cho thu ngân trước khi thanh toán để nhận ưu đãi và tích điểm.</p>
  </main>
</html>`
}
