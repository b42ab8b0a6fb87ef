export type Ward = { wardID: number; wardName: string }
export type District = { districtID: number; districtName: string; wards: Ward[] }
export type Province = { provinceID: number; provinceName: string; districts: District[] }

/** Wards by district. A name without its kind is a "Phường". */
type Districts = Record<string, string>

const number = (above: number, place: number) => Number(`${above}${place + 1}`)

const toWards = (districtID: number, names: string): Ward[] =>
  names.split(', ').map((name, place) => ({
    wardID: number(districtID, place),
    wardName: /^(Xã|Thị trấn) /.test(name) ? name : `Phường ${name}`,
  }))

const toProvince = (provinceID: number, provinceName: string, districts: Districts): Province => ({
  provinceID,
  provinceName,
  districts: Object.entries(districts).map(([districtName, names], place) => {
    const districtID = number(provinceID, place)
    return { districtID, districtName, wards: toWards(districtID, names) }
  }),
})

const large = [
  toProvince(3, 'TP. Hồ Chí Minh', {
    'Quận 1':
      'Bến Thành, Đa Kao, Bến Nghé, Tân Định, Phạm Ngũ Lão, Nguyễn Cư Trinh, Cô Giang, Nguyễn Thái Bình, Cầu Kho',
    'Quận 3': 'Võ Thị Sáu, 12, 4, 1, 2, 3, 5, 9, 14',
    'Quận 4': '13, 2, 1, 3, 4, 8, 9, 16, 18',
    'Quận 5': '2, 1, 4, 7, 9, 11, 12, 13, 14',
    'Quận 6': '1, 2, 5, 8, 9, 10, 11, 13, 14',
    'Quận 7': 'Tân Thuận Tây, Tân Hưng, Tân Phong, Tân Phú, Tân Quy, Phú Mỹ, Phú Thuận, Bình Thuận',
    'Quận 8': '1, 2, 4, 5, 6, 7, 14, 15, 16',
    'Quận 10': '12, 1, 2, 4, 8, 9, 13, 14, 15',
    'Quận 11': '1, 3, 5, 7, 8, 10, 11, 14, 15',
    'Quận 12': 'An Phú Đông, Đông Hưng Thuận, Hiệp Thành, Tân Chánh Hiệp, Thạnh Lộc, Thới An, Trung Mỹ Tây',
    'Quận Bình Tân': 'An Lạc, Bình Hưng Hòa, Bình Trị Đông, Tân Tạo',
    'Quận Bình Thạnh': '1, 22, 2, 11, 13, 15, 17, 25, 26',
    'Quận Gò Vấp': '1, 3, 5, 6, 8, 10, 11, 16, 17',
    'Quận Phú Nhuận': '2, 1, 4, 5, 7, 8, 9, 11, 15',
    'Quận Tân Bình': '4, 1, 2, 6, 8, 10, 12, 13, 15',
    'Quận Tân Phú': 'Hiệp Tân, Hòa Thạnh, Phú Thạnh, Phú Thọ Hòa, Sơn Kỳ, Tân Quý, Tân Sơn Nhì, Tây Thạnh',
    'TP. Thủ Đức':
      'An Lợi Đông, Thủ Thiêm, An Phú, Bình Thọ, Hiệp Bình Chánh, Linh Đông, Linh Trung, Phước Long B, Thảo Điền',
    'Huyện Bình Chánh': 'Thị trấn Tân Túc, Xã Bình Hưng, Xã Phong Phú, Xã Vĩnh Lộc A',
    'Huyện Cần Giờ': 'Thị trấn Cần Thạnh, Xã Bình Khánh, Xã Long Hòa',
    'Huyện Củ Chi': 'Thị trấn Củ Chi, Xã Phú Hòa Đông, Xã Tân Thông Hội',
    'Huyện Hóc Môn': 'Thị trấn Hóc Môn, Xã Bà Điểm, Xã Thới Tam Thôn, Xã Xuân Thới Đông',
    'Huyện Nhà Bè': 'Thị trấn Nhà Bè, Xã Hiệp Phước, Xã Phước Kiển',
  }),
  toProvince(5, 'Hà Nội', {
    'Quận Hoàn Kiếm':
      'Hàng Bài, Tràng Tiền, Chương Dương, Cửa Nam, Hàng Bạc, Hàng Bông, Hàng Trống, Lý Thái Tổ, Phan Chu Trinh',
    'Quận Ba Đình': 'Điện Biên, Kim Mã, Cống Vị, Giảng Võ, Liễu Giai, Ngọc Hà, Quán Thánh, Trúc Bạch',
    'Quận Bắc Từ Liêm': 'Cổ Nhuế 1, Đức Thắng, Xuân Đỉnh, Xuân Tảo',
    'Quận Cầu Giấy': 'Dịch Vọng, Dịch Vọng Hậu, Mai Dịch, Nghĩa Đô, Quan Hoa, Trung Hòa, Yên Hòa',
    'Quận Đống Đa': 'Cát Linh, Khâm Thiên, Láng Hạ, Láng Thượng, Ô Chợ Dừa, Quang Trung, Văn Miếu',
    'Quận Hà Đông': 'Dương Nội, Mộ Lao, Nguyễn Trãi, Vạn Phúc, Văn Quán, Yết Kiêu',
    'Quận Hai Bà Trưng': 'Bách Khoa, Bạch Mai, Cầu Dền, Lê Đại Hành, Phố Huế, Vĩnh Tuy',
    'Quận Hoàng Mai': 'Đại Kim, Định Công, Hoàng Liệt, Tân Mai, Vĩnh Hưng',
    'Quận Long Biên': 'Bồ Đề, Gia Thụy, Ngọc Lâm, Sài Đồng, Việt Hưng',
    'Quận Nam Từ Liêm': 'Cầu Diễn, Mễ Trì, Mỹ Đình 1, Mỹ Đình 2, Trung Văn',
    'Quận Tây Hồ': 'Bưởi, Quảng An, Thụy Khuê, Xuân La, Yên Phụ',
    'Quận Thanh Xuân': 'Hạ Đình, Khương Trung, Nhân Chính, Thanh Xuân Bắc',
    'Huyện Đông Anh': 'Thị trấn Đông Anh, Xã Cổ Loa, Xã Hải Bối',
    'Huyện Gia Lâm': 'Thị trấn Trâu Quỳ, Xã Bát Tràng, Xã Đa Tốn',
  }),
  toProvince(9, 'Đà Nẵng', {
    'Quận Hải Châu': 'Thạch Thang, Hải Châu I, Bình Hiên, Hòa Cường Bắc, Phước Ninh, Thanh Bình',
    'Quận Cẩm Lệ': 'Hòa An, Hòa Xuân, Khuê Trung',
    'Quận Liên Chiểu': 'Hòa Khánh Bắc, Hòa Minh, Hòa Hiệp Nam',
    'Quận Ngũ Hành Sơn': 'Hòa Hải, Khuê Mỹ, Mỹ An',
    'Quận Sơn Trà': 'An Hải Bắc, Mân Thái, Phước Mỹ, Thọ Quang',
    'Quận Thanh Khê': 'Chính Gián, Thạc Gián, Xuân Hà',
    'Huyện Hòa Vang': 'Xã Hòa Châu, Xã Hòa Phong, Xã Hòa Tiến',
  }),
  toProvince(8, 'Cần Thơ', {
    'Quận Ninh Kiều': 'Tân An, Cái Khế, An Cư, An Khánh, Hưng Lợi, Xuân Khánh',
    'Quận Bình Thủy': 'An Thới, Bình Thủy, Long Hòa',
    'Quận Cái Răng': 'Hưng Phú, Lê Bình, Phú Thứ',
    'Quận Ô Môn': 'Châu Văn Liêm, Phước Thới',
  }),
  toProvince(6, 'Hải Phòng', {
    'Quận Hồng Bàng': 'Minh Khai, Phan Bội Châu, Hoàng Văn Thụ, Sở Dầu',
    'Quận Lê Chân': 'An Biên, Cát Dài, Hàng Kênh, Vĩnh Niệm',
    'Quận Ngô Quyền': 'Cầu Đất, Lạch Tray, Máy Chai, Máy Tơ',
    'Quận Hải An': 'Cát Bi, Đằng Hải, Đằng Lâm',
  }),
]

const others: Record<string, Districts> = {
  'An Giang': { 'TP. Long Xuyên': 'Mỹ Bình, Mỹ Long, Mỹ Xuyên', 'TP. Châu Đốc': 'Châu Phú A, Núi Sam' },
  'Bà Rịa - Vũng Tàu': {
    'TP. Vũng Tàu': '1, 2, 7, Thắng Tam, Nguyễn An Ninh',
    'TP. Bà Rịa': 'Phước Hưng, Phước Trung, Long Toàn',
  },
  'Bạc Liêu': { 'TP. Bạc Liêu': '1, 3, 7', 'Thị xã Giá Rai': '1, Hộ Phòng' },
  'Bắc Giang': {
    'TP. Bắc Giang': 'Hoàng Văn Thụ, Ngô Quyền, Trần Phú',
    'Thị xã Việt Yên': 'Bích Động, Nếnh',
  },
  'Bắc Kạn': { 'TP. Bắc Kạn': 'Đức Xuân, Sông Cầu', 'Huyện Ba Bể': 'Thị trấn Chợ Rã, Xã Nam Mẫu' },
  'Bắc Ninh': { 'TP. Bắc Ninh': 'Suối Hoa, Tiền An, Võ Cường', 'TP. Từ Sơn': 'Đông Ngàn, Đình Bảng' },
  'Bến Tre': { 'TP. Bến Tre': 'An Hội, Phú Khương', 'Huyện Ba Tri': 'Thị trấn Ba Tri, Xã An Hiệp' },
  'Bình Dương': {
    'TP. Thủ Dầu Một': 'Chánh Nghĩa, Hiệp Thành, Phú Cường, Phú Hòa',
    'TP. Dĩ An': 'An Bình, Dĩ An, Đông Hòa',
    'TP. Thuận An': 'An Phú, Lái Thiêu, Thuận Giao',
  },
  'Bình Định': { 'TP. Quy Nhơn': 'Lê Lợi, Ngô Mây, Ghềnh Ráng', 'Thị xã An Nhơn': 'Bình Định, Đập Đá' },
  'Bình Phước': { 'TP. Đồng Xoài': 'Tân Bình, Tân Phú', 'Thị xã Bình Long': 'An Lộc, Hưng Chiến' },
  'Bình Thuận': { 'TP. Phan Thiết': 'Bình Hưng, Mũi Né, Phú Thủy', 'Thị xã La Gi': 'Phước Hội, Tân An' },
  'Cà Mau': { 'TP. Cà Mau': '2, 5, 9', 'Huyện Năm Căn': 'Thị trấn Năm Căn, Xã Hàng Vịnh' },
  'Cao Bằng': {
    'TP. Cao Bằng': 'Hợp Giang, Sông Bằng',
    'Huyện Trùng Khánh': 'Thị trấn Trùng Khánh, Xã Đàm Thủy',
  },
  'Đắk Lắk': { 'TP. Buôn Ma Thuột': 'Tân An, Tân Lợi, Thắng Lợi', 'Thị xã Buôn Hồ': 'An Lạc, Đạt Hiếu' },
  'Đắk Nông': { 'TP. Gia Nghĩa': 'Nghĩa Đức, Nghĩa Tân', 'Huyện Đắk Mil': 'Thị trấn Đắk Mil, Xã Đức Minh' },
  'Điện Biên': { 'TP. Điện Biên Phủ': 'Mường Thanh, Him Lam', 'Thị xã Mường Lay': 'Na Lay, Sông Đà' },
  'Đồng Nai': {
    'TP. Biên Hòa': 'Quang Vinh, Tam Hiệp, Tân Phong, Trảng Dài',
    'TP. Long Khánh': 'Xuân An, Xuân Hòa',
    'Huyện Long Thành': 'Thị trấn Long Thành, Xã An Phước',
  },
  'Đồng Tháp': { 'TP. Cao Lãnh': '1, 2, Mỹ Phú', 'TP. Sa Đéc': '1, 2, Tân Quy Đông' },
  'Gia Lai': { 'TP. Pleiku': 'Diên Hồng, Hoa Lư, Ia Kring', 'Thị xã An Khê': 'An Phú, Tây Sơn' },
  'Hà Giang': { 'TP. Hà Giang': 'Minh Khai, Nguyễn Trãi', 'Huyện Đồng Văn': 'Thị trấn Đồng Văn, Xã Lũng Cú' },
  'Hà Nam': { 'TP. Phủ Lý': 'Hai Bà Trưng, Minh Khai', 'Thị xã Duy Tiên': 'Đồng Văn, Hòa Mạc' },
  'Hà Tĩnh': { 'TP. Hà Tĩnh': 'Bắc Hà, Nam Hà, Trần Phú', 'Thị xã Kỳ Anh': 'Hưng Trí, Kỳ Long' },
  'Hải Dương': { 'TP. Hải Dương': 'Lê Thanh Nghị, Quang Trung, Trần Phú', 'TP. Chí Linh': 'Phả Lại, Sao Đỏ' },
  'Hậu Giang': { 'TP. Vị Thanh': '1, 3, 5', 'TP. Ngã Bảy': 'Hiệp Thành, Lái Hiếu' },
  'Hòa Bình': {
    'TP. Hòa Bình': 'Đồng Tiến, Phương Lâm',
    'Huyện Mai Châu': 'Thị trấn Mai Châu, Xã Chiềng Châu',
  },
  'Hưng Yên': { 'TP. Hưng Yên': 'Hiến Nam, Lê Lợi', 'Thị xã Mỹ Hào': 'Bần Yên Nhân, Nhân Hòa' },
  'Khánh Hòa': {
    'TP. Nha Trang': 'Lộc Thọ, Phước Hải, Vĩnh Hải, Vĩnh Hòa',
    'TP. Cam Ranh': 'Cam Linh, Cam Lộc',
    'Thị xã Ninh Hòa': 'Ninh Hiệp, Ninh Thủy',
  },
  'Kiên Giang': {
    'TP. Rạch Giá': 'An Hòa, Vĩnh Lạc, Vĩnh Thanh',
    'TP. Phú Quốc': 'An Thới, Dương Đông, Xã Gành Dầu',
    'TP. Hà Tiên': 'Bình San, Đông Hồ',
  },
  'Kon Tum': { 'TP. Kon Tum': 'Quyết Thắng, Thắng Lợi', 'Huyện Kon Plông': 'Thị trấn Măng Đen, Xã Đắk Long' },
  'Lai Châu': { 'TP. Lai Châu': 'Đoàn Kết, Tân Phong', 'Huyện Tam Đường': 'Thị trấn Tam Đường, Xã Hồ Thầu' },
  'Lạng Sơn': { 'TP. Lạng Sơn': 'Chi Lăng, Vĩnh Trại', 'Huyện Cao Lộc': 'Thị trấn Đồng Đăng, Xã Mẫu Sơn' },
  'Lào Cai': { 'TP. Lào Cai': 'Cốc Lếu, Kim Tân', 'Thị xã Sa Pa': 'Sa Pa, Hàm Rồng, Xã Tả Van' },
  'Lâm Đồng': {
    'TP. Đà Lạt': '1, 2, 3, 8, 10',
    'TP. Bảo Lộc': '1, 2, Lộc Phát',
    'Huyện Đức Trọng': 'Thị trấn Liên Nghĩa, Xã Hiệp An',
  },
  'Long An': { 'TP. Tân An': '1, 2, 4', 'Huyện Bến Lức': 'Thị trấn Bến Lức, Xã Mỹ Yên' },
  'Nam Định': {
    'TP. Nam Định': 'Lộc Vượng, Quang Trung, Vị Xuyên',
    'Huyện Hải Hậu': 'Thị trấn Yên Định, Xã Hải Hưng',
  },
  'Nghệ An': {
    'TP. Vinh': 'Hưng Bình, Lê Lợi, Quang Trung, Trường Thi',
    'Thị xã Thái Hòa': 'Hòa Hiếu, Quang Phong',
  },
  'Ninh Bình': { 'TP. Ninh Bình': 'Đông Thành, Vân Giang', 'TP. Tam Điệp': 'Bắc Sơn, Trung Sơn' },
  'Ninh Thuận': {
    'TP. Phan Rang - Tháp Chàm': 'Kinh Dinh, Mỹ Hải, Phủ Hà',
    'Huyện Ninh Hải': 'Thị trấn Khánh Hải, Xã Vĩnh Hải',
  },
  'Phú Thọ': { 'TP. Việt Trì': 'Gia Cẩm, Nông Trang, Tiên Cát', 'Thị xã Phú Thọ': 'Âu Cơ, Hùng Vương' },
  'Phú Yên': { 'TP. Tuy Hòa': '1, 5, 7, 9', 'Thị xã Sông Cầu': 'Xuân Phú, Xuân Yên' },
  'Quảng Bình': { 'TP. Đồng Hới': 'Đồng Hải, Hải Thành', 'Thị xã Ba Đồn': 'Ba Đồn, Quảng Thọ' },
  'Quảng Nam': {
    'TP. Hội An': 'Cẩm Châu, Cẩm Phô, Minh An, Sơn Phong',
    'TP. Tam Kỳ': 'An Mỹ, Phước Hòa, Tân Thạnh',
  },
  'Quảng Ngãi': {
    'TP. Quảng Ngãi': 'Lê Hồng Phong, Nghĩa Lộ, Trần Phú',
    'Huyện Lý Sơn': 'Xã An Hải, Xã An Vĩnh',
  },
  'Quảng Ninh': {
    'TP. Hạ Long': 'Bãi Cháy, Hồng Gai, Hồng Hải',
    'TP. Cẩm Phả': 'Cẩm Trung, Cửa Ông',
    'TP. Móng Cái': 'Ka Long, Trà Cổ',
  },
  'Quảng Trị': { 'TP. Đông Hà': '1, 5, Đông Lễ', 'Thị xã Quảng Trị': '1, 2' },
  'Sóc Trăng': { 'TP. Sóc Trăng': '1, 2, 6', 'Thị xã Ngã Năm': '1, 2' },
  'Sơn La': { 'TP. Sơn La': 'Chiềng Lề, Tô Hiệu', 'Thị xã Mộc Châu': 'Mộc Lỵ, Mộc Sơn' },
  'Tây Ninh': { 'TP. Tây Ninh': '1, 2, 3', 'Thị xã Hòa Thành': 'Long Hoa, Long Thành Bắc' },
  'Thái Bình': {
    'TP. Thái Bình': 'Lê Hồng Phong, Trần Lãm',
    'Huyện Tiền Hải': 'Thị trấn Tiền Hải, Xã Đồng Lâm',
  },
  'Thái Nguyên': {
    'TP. Thái Nguyên': 'Hoàng Văn Thụ, Phan Đình Phùng, Trưng Vương',
    'TP. Sông Công': 'Bách Quang, Mỏ Chè',
  },
  'Thanh Hóa': { 'TP. Thanh Hóa': 'Ba Đình, Điện Biên, Lam Sơn', 'TP. Sầm Sơn': 'Bắc Sơn, Trường Sơn' },
  'Thừa Thiên Huế': {
    'TP. Huế': 'An Cựu, Kim Long, Phú Hội, Thuận Hòa, Vĩnh Ninh, Vỹ Dạ',
    'Thị xã Hương Thủy': 'Phú Bài, Thủy Dương',
  },
  'Tiền Giang': { 'TP. Mỹ Tho': '1, 4, 5, 6', 'TP. Gò Công': '1, 2, Long Hưng' },
  'Trà Vinh': { 'TP. Trà Vinh': '1, 4, 7', 'Thị xã Duyên Hải': '1, 2' },
  'Tuyên Quang': {
    'TP. Tuyên Quang': 'Minh Xuân, Phan Thiết',
    'Huyện Na Hang': 'Thị trấn Na Hang, Xã Năng Khả',
  },
  'Vĩnh Long': { 'TP. Vĩnh Long': '1, 2, 4', 'Thị xã Bình Minh': 'Cái Vồn, Thành Phước' },
  'Vĩnh Phúc': { 'TP. Vĩnh Yên': 'Liên Bảo, Ngô Quyền, Tích Sơn', 'TP. Phúc Yên': 'Hùng Vương, Trưng Trắc' },
  'Yên Bái': { 'TP. Yên Bái': 'Đồng Tâm, Nguyễn Thái Học', 'Thị xã Nghĩa Lộ': 'Pú Trạng, Trung Tâm' },
}

/** Above the numbers of the districts and wards of a large city, which begin with its own. */
const FIRST_OTHER = 101

export const provinces: Province[] = [
  ...large,
  ...Object.entries(others).map(([name, districts], place) =>
    toProvince(FIRST_OTHER + place, name, districts),
  ),
]
