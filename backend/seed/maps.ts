/** The stores' places on the map are worked out from their addresses. */
export const seedStores = [
  { id: 11, name: 'Norbavia Nguyễn Trãi', address: '135 Nguyễn Trãi, Quận 1' },
  { id: 12, name: 'Velmora Lê Văn Sỹ', address: '21 Lê Văn Sỹ, Quận 3' },
  { id: 13, name: 'Pellora Đa Kao', address: '18 Đinh Tiên Hoàng, Quận 1' },
  { id: 14, name: 'Pellora Cống Quỳnh', address: '61 Cống Quỳnh, Quận 1' },
  { id: 15, name: 'Pellora Bùi Thị Xuân', address: '40 Bùi Thị Xuân, Quận 1' },
  { id: 16, name: 'Pellora Trần Hưng Đạo', address: '96 Trần Hưng Đạo, Quận 1' },
  { id: 17, name: 'Pellora Võ Văn Tần', address: '75 Võ Văn Tần, Quận 3' },
  { id: 18, name: 'Pellora Tân Định', address: '41 Trần Quang Khải, Quận 1' },
  { id: 19, name: 'Pellora Khánh Hội', address: '70 Khánh Hội, Quận 4' },
  { id: 20, name: 'Velmora Điện Biên Phủ', address: '210 Điện Biên Phủ, Quận 3' },
  { id: 21, name: 'Norbavia Hai Bà Trưng', address: '84 Hai Bà Trưng, Quận 1' },
]
