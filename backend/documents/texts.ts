/** What the static host would hold: the rules that a customer agrees to. */
export type PolicyText = { title: string; sections: ReadonlyArray<{ heading: string; paragraphs: string[] }> }

const operatingRules: PolicyText = {
  title: 'Quy chế hoạt động',
  sections: [
    {
      heading: 'Điều 1. Phạm vi áp dụng',
      paragraphs: [
        'Quy chế này áp dụng cho mọi khách hàng sử dụng ứng dụng Zelvano để tích điểm, đổi quà và nhận hỗ trợ sau bán hàng tại các chuỗi cửa hàng thuộc hệ thống Zelvano.',
        'Khi đăng nhập vào ứng dụng, khách hàng xác nhận đã đọc, hiểu và đồng ý với các điều khoản dưới đây.',
      ],
    },
    {
      heading: 'Điều 2. Tài khoản thành viên',
      paragraphs: [
        'Mỗi số điện thoại tương ứng với một tài khoản. Tài khoản được xác thực bằng mã gửi qua tin nhắn hoặc cuộc gọi đến tổng đài.',
        'Mỗi tài khoản chỉ hoạt động trên một điện thoại tại một thời điểm. Khi đổi điện thoại, khách hàng xác thực lại để chuyển tài khoản sang thiết bị mới.',
        'Khách hàng giữ kín mật khẩu và mã xác thực, không cung cấp cho người khác, kể cả người tự xưng là nhân viên.',
      ],
    },
    {
      heading: 'Điều 3. Quyền và trách nhiệm của khách hàng',
      paragraphs: [
        'Khách hàng được xem lịch sử mua hàng, lịch sử điểm, tình trạng bảo hành và gửi góp ý bất cứ lúc nào.',
        'Khách hàng cung cấp thông tin chính xác và cập nhật khi có thay đổi, để việc giao quà và chăm sóc không bị gián đoạn.',
        'Khách hàng không dùng ứng dụng cho mục đích gian lận, không can thiệp vào hoạt động bình thường của hệ thống.',
      ],
    },
    {
      heading: 'Điều 4. Quyền và trách nhiệm của Zelvano',
      paragraphs: [
        'Zelvano bảo đảm ứng dụng hoạt động ổn định và thông báo trước khi bảo trì, trừ trường hợp bất khả kháng.',
        'Zelvano có thể tạm khoá tài khoản có dấu hiệu gian lận và sẽ thông báo lý do cho khách hàng.',
      ],
    },
    {
      heading: 'Điều 5. Giải quyết khiếu nại',
      paragraphs: [
        'Khách hàng gửi khiếu nại trong mục Góp ý hoặc gọi tổng đài. Zelvano phản hồi trong vòng ba ngày làm việc.',
        'Khi hai bên không thống nhất được, tranh chấp được giải quyết tại cơ quan có thẩm quyền theo pháp luật Việt Nam.',
      ],
    },
    {
      heading: 'Điều 6. Hiệu lực',
      paragraphs: [
        'Quy chế có hiệu lực từ ngày đăng tải. Thay đổi quan trọng được thông báo trong ứng dụng ít nhất bảy ngày trước khi áp dụng.',
      ],
    },
  ],
}

const pointRules: PolicyText = {
  title: 'Quy định tích điểm, sử dụng điểm',
  sections: [
    {
      heading: '1. Cách tích điểm',
      paragraphs: [
        'Đưa mã định danh trong ứng dụng cho nhân viên thu ngân trước khi thanh toán. Mã đổi mới mỗi phút để bảo vệ tài khoản của khách hàng.',
        'Nếu quên đưa mã, khách hàng quét mã QR hoặc nhập mã xác thực in trên hoá đơn trong vòng 48 giờ kể từ lúc mua hàng.',
        'Đơn hàng giao tận nhà được tích điểm sau khi giao hàng thành công.',
      ],
    },
    {
      heading: '2. Số điểm nhận được',
      paragraphs: [
        'Số điểm được tính trên số tiền thực trả sau khi trừ phiếu mua hàng và điểm đã dùng, rồi làm tròn xuống.',
        'Một số mặt hàng như thẻ cào, thẻ trò chơi và dịch vụ thu hộ không được tích điểm.',
      ],
    },
    {
      heading: '3. Sử dụng điểm',
      paragraphs: [
        'Điểm dùng để đổi quà trong ứng dụng hoặc trừ trực tiếp vào hoá đơn tại quầy. Điểm không quy đổi thành tiền mặt.',
        'Quà đã đổi không hoàn lại điểm, trừ khi quà lỗi hoặc không còn hàng.',
      ],
    },
    {
      heading: '4. Thời hạn của điểm',
      paragraphs: [
        'Điểm có hiệu lực 12 tháng kể từ ngày được cộng. Ứng dụng nhắc khách hàng trước khi điểm hết hạn.',
        'Điểm cũ được dùng trước, điểm mới được dùng sau.',
      ],
    },
    {
      heading: '5. Trả hàng',
      paragraphs: [
        'Khi trả hàng, số điểm đã cộng cho đơn hàng được thu hồi, số điểm đã dùng được trả lại với thời hạn ban đầu.',
      ],
    },
  ],
}

const dataPolicy: PolicyText = {
  title: 'Chính sách xử lý dữ liệu cá nhân',
  sections: [
    {
      heading: '1. Dữ liệu được thu thập',
      paragraphs: [
        'Họ tên, số điện thoại, giới tính, ngày sinh, địa chỉ nhận hàng và thư điện tử mà khách hàng cung cấp.',
        'Lịch sử mua hàng, điểm thưởng, phiếu bảo hành và các góp ý gửi qua ứng dụng.',
        'Thông tin kỹ thuật của điện thoại, chỉ dùng để bảo vệ tài khoản và khắc phục lỗi.',
      ],
    },
    {
      heading: '2. Mục đích xử lý',
      paragraphs: [
        'Tích điểm, giao quà, bảo hành, chăm sóc khách hàng và thông báo các chương trình mà khách hàng quan tâm.',
        'Dữ liệu không được bán cho bên thứ ba.',
      ],
    },
    {
      heading: '3. Thời gian lưu trữ',
      paragraphs: [
        'Dữ liệu được lưu trong thời gian khách hàng còn sử dụng ứng dụng và tối đa 24 tháng sau khi xoá tài khoản, trừ khi pháp luật quy định khác.',
      ],
    },
    {
      heading: '4. Quyền của khách hàng',
      paragraphs: [
        'Khách hàng được xem, sửa, tải về hoặc yêu cầu xoá dữ liệu của mình trong mục Tài khoản.',
        'Khách hàng được rút lại sự đồng ý bất cứ lúc nào. Việc này không ảnh hưởng đến các giao dịch đã hoàn tất.',
      ],
    },
    {
      heading: '5. Bảo vệ dữ liệu',
      paragraphs: [
        'Dữ liệu được mã hoá khi truyền và khi lưu. Chỉ nhân viên có nhiệm vụ mới được truy cập, và mọi lần truy cập đều được ghi lại.',
        'Khi xảy ra sự cố, khách hàng bị ảnh hưởng được thông báo trong vòng 72 giờ.',
      ],
    },
  ],
}

const line = (key: string, value: string) => ({ key, value })

const partners: PolicyText = {
  title: 'Thông tin đối tác',
  sections: [
    {
      heading: 'Các chuỗi cửa hàng cùng tích điểm',
      paragraphs: [
        'Norbavia: điện thoại, máy tính và phụ kiện.',
        'Velmora: điện máy, gia dụng.',
        'Pellora: thực phẩm và hàng tiêu dùng.',
        'Thợ Velmora: vệ sinh, sửa chữa thiết bị tại nhà.',
      ],
    },
  ],
}

const owner: PolicyText = {
  title: 'Thông tin chủ sở hữu',
  sections: [
    {
      heading: 'Công ty cổ phần bán lẻ Zelvano',
      paragraphs: [
        'Trụ sở chính: Số 1 Đường Mẫu, Phường Bến Nghé, Quận 1, Thành phố Hồ Chí Minh.',
        'Hotline: 1800 0000.',
      ],
    },
  ],
}

/** One entry has no period, as happens in the real file. */
export const promotions = [
  {
    name: line('Chương trình: ', 'Nhân đôi điểm cuối tuần'),
    content: line('Nội dung: ', 'Nhận gấp đôi điểm cho mọi hoá đơn từ 200.000₫.'),
    time: line('Thời gian: ', 'Thứ bảy và chủ nhật hằng tuần.'),
    condition: line('Điều kiện: ', 'Đưa mã định danh trước khi thanh toán.'),
  },
  {
    name: line('Chương trình: ', 'Quà sinh nhật'),
    content: line('Nội dung: ', 'Tặng phiếu mua hàng 50.000₫ trong tháng sinh nhật.'),
    condition: line('Điều kiện: ', 'Đã cập nhật ngày sinh trong hồ sơ. Cần hỗ trợ, gọi 1800 0000.'),
  },
]

const promotionList: PolicyText = {
  title: 'Thông tin khuyến mãi',
  sections: promotions.map(({ name, ...lines }) => ({
    heading: name.value,
    paragraphs: Object.values(lines).map(({ key, value }) => key + value),
  })),
}

export const policies: Readonly<Record<string, PolicyText>> = {
  'quychehoatdong.pdf': operatingRules,
  'quydinhtichdiem.pdf': pointRules,
  'dulieucanhan.pdf': dataPolicy,
  'thongtindoitac.pdf': partners,
  'thongtinkhuyenmai.pdf': promotionList,
  'thongtinchusohuu.pdf': owner,
}
