// Sent by the promotion games, which are downloaded modules. The second brand has root fields of its own that
// answer with the same records.

const players = `{
  stt totalRecord logId gametype userId logType logValue timelineId ipCreator createdDate logDetailId
  couponId timelineType endDate scenario isGenScore isPassed passedDate passedReason diffinday storeName
  avatarImage fullName phoneNumber questionId
}`

const banner = `{
  careResponseData { isError message pessiBannerResponses { image url } }
}`

const bill = `{
  careResponseData {
    isError message
    erpGamePessiInforByQRBillReponse {
      billId countPlay numberOfPrints dateOut storeId storeName note isvalid
    }
  }
}`

const player = `{
  careResponseData {
    isError message status
    erpGamePessiLoginGameReponse {
      isNewUser userId fullName gender manuID phoneNumber clickLuckyDrawMax clickLuckyDraw clickGiftBoxMax
      clickGiftBox codeLuckyDraw countMaxGame countClickShare
    }
  }
}`

const award = `{
  careResponseData {
    isError message
    erpGamePessiWardPlayGameReponse {
      userId genderName fullName phone clickCount awardType awardName awardImage isFinish valueCoupon
      valueText type
    }
  }
}`

const gifts = `{
  careResponseData {
    isError message
    erpGameListGift {
      users ${players}
      lstTableUsers { fullName phoneNumber saleOrderId createDate luckyDraw lstGiftImage }
      keyWord page pageSize isWinner userId isShowMore totalPage currentPage type totalUser totalRemain
      isTiming
    }
  }
}`

const luckyDraws = `{
  careResponseData {
    isError message
    erpGamePessiLuckyDrawReponse {
      tableUsers keyword page pageSize isWinner userId isShowMore totalPage currentPage type totalUser
      totalRemain isTiming
      users ${players}
    }
  }
}`

const winners = `{
  careResponseData {
    isError message
    erpGamePessiListUserPlayGameReponse {
      times { typeId lstTime { typeId week timeLine total } }
      user {
        users
        lstTableUsers { fullName phoneNumber saleOrderId createDate luckyDraw lstGiftImage }
        keyword page pageSize isWinner isShowMore totalPage currentPage type totalUser totalRemain isTiming
      }
      totalUser
    }
  }
}`

const questions = `{
  careResponseData { isError message erpGamePessiFAQResponses { ID question answer } }
}`

const groceryApp = `{
  careResponseData { isError message plrDowloadAppPLRResponse { isDownLoad } }
}`

export const partnerGamesQueries = {
  getListGameByApp: `query getListGameByApp {
    getListGameByApp {
      careResponseData {
        isError messageDetail
        listGameApps { gameID index gameName iconGame isAcctive gameCode timeDatePlayGame }
      }
    }
  }`,
  getBannerByID: `query getBannerByID($placeId: Int!, $gameCode: String) {
    getBannerByID(placeId: $placeId, gameCode: $gameCode) ${banner}
  }`,
  getBannerByIDHeneiken: `query getBannerByIDHeneiken($placeId: Int!) {
    getBannerByIDHeneiken(placeId: $placeId) ${banner}
  }`,
  getImagePlayTrial: `query getImagePlayTrial($gameCode: String) {
    getImagePlayTrial(gameCode: $gameCode) {
      careResponseData { isError message erpGamePessiImagePlayTrialResponse { image url } }
    }
  }`,
  getInforByQRBill: `query getInforByQRBill($bill: String, $gameCode: String) {
    getInforByQRBill(bill: $bill, gameCode: $gameCode) ${bill}
  }`,
  getInforByQRBillHeneiken: `query getInforByQRBillHeneiken($bill: String, $gameCode: String) {
    getInforByQRBillHeneiken(bill: $bill, gameCode: $gameCode) ${bill}
  }`,
  getDataPlayGame: `query getDataPlayGame($inputRequest: ERPGamePessiLoginGameRequest) {
    getDataPlayGame(inputRequest: $inputRequest) ${player}
  }`,
  getDataPlayGameHeneiken: `query getDataPlayGameHeneiken($inputRequest: ERPGamePessiLoginGameRequest) {
    getDataPlayGameHeneiken(inputRequest: $inputRequest) ${player}
  }`,
  getWardPlayGame: `query getWardPlayGame($inputRequest: ERPGamePessiWardPlayGameRequest) {
    getWardPlayGame(inputRequest: $inputRequest) ${award}
  }`,
  getWardPlayGameHeneiken: `query getWardPlayGameHeneiken($inputRequest: ERPGamePessiWardPlayGameRequest) {
    getWardPlayGameHeneiken(inputRequest: $inputRequest) ${award}
  }`,
  getListGift: `query getListGift($gameType: Int, $userId: Int, $gameCode: String) {
    getListGift(gameType: $gameType, userId: $userId, gameCode: $gameCode) ${gifts}
  }`,
  getListGiftHeneiken: `query getListGiftHeneiken($gameType: Int, $userId: Int) {
    getListGiftHeneiken(gameType: $gameType, userId: $userId) ${gifts}
  }`,
  getListLuckyDraw: `query getListLuckyDraw($gameType: Int, $userId: Int, $gameCode: String) {
    getListLuckyDraw(gameType: $gameType, userId: $userId, gameCode: $gameCode) ${luckyDraws}
  }`,
  getListLuckyDrawHeneiken: `query getListLuckyDrawHeneiken($gameType: Int, $userId: Int) {
    getListLuckyDrawHeneiken(gameType: $gameType, userId: $userId) ${luckyDraws}
  }`,
  getListUserPlayGamePepsi: `query getListUserPlayGame($inputRequest: ERPGamePessiListUserPlayGameRequest!) {
    getListUserPlayGame(inputRequest: $inputRequest) ${winners}
  }`,
  getListUserPlayGameHeineken: `query getListUserPlayGameHeneiken(
    $inputRequest: ERPGamePessiListUserPlayGameRequest!
  ) {
    getListUserPlayGameHeneiken(inputRequest: $inputRequest) ${winners}
  }`,
  getDataFAQS: `query getDataFAQS($gameCode: String) { getDataFAQS(gameCode: $gameCode) ${questions} }`,
  getFaqsHeineken: `query getDataFAQSHeneiken { getDataFAQSHeneiken ${questions} }`,
  getDownLoadAppPLR: `query getDownLoadAppPLR($gameCode: String) {
    getDownLoadAppPLR(gameCode: $gameCode) ${groceryApp}
  }`,
  getDownLoadAppPLRHeneiken: `query getDownLoadAppPLRHeneiken { getDownLoadAppPLRHeneiken ${groceryApp} }`,
} as const
