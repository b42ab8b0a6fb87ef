/** Product groups that customers can chat about. */
export const chatTopics = [
  'Máy giặt, Sấy quần áo',
  'Tivi, Loa, Karaoke',
  'Tủ lạnh, Tủ đông',
  'Điện thoại, Laptop, Tablet',
  'Gia dụng, Phụ kiện',
].map((label, index) => ({ name: `TOPIC_${index + 1}`, label, status: 'ACTIVE', creatTime: index + 1 }))

export const chatStaff = { id: 'STAFF_1', fullname: 'Trần Thu Hà', username: '12345' }
export const CHAT_GREETING = 'Chào Anh/Chị, em có thể hỗ trợ gì ạ?'
