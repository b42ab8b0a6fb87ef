const ticketList = `{
  isError message
  listTicketFeedBack {
    ticketID channelID contentFeedBack customerFeedBack createDate statusID statusName updateDuseNote
    updateDate totalRow
    resultSurvey { sourceID surveyID resultSurvey }
    listURLFeedBack { image }
  }
}`

export const supportMutations = {
  requestSuggestion: `mutation createFeedBackRequest($inputRequest: CRMCreateFeedBackRequest!) {
    createFeedBackRequest(inputRequest: $inputRequest) { isError message }
  }`,
  deleteSugesstion: `mutation updateStatusFeedBack($ticketID: [Int]!) {
    updateStatusFeedBack(ticketID: $ticketID) { isError message }
  }`,
  sentFeedbackComplaint: `mutation createSurveyFeedBack($inputRequest: CRMCreateSurveyRequest!) {
    createSurveyFeedBack(inputRequest: $inputRequest) { isError message }
  }`,
  createFeedBackChatRequest: `mutation createFeedBackChatRequest($inputRequest: CRMCreateFeedBackRequest) {
    createFeedBackChatRequest(inputRequest: $inputRequest) {
      isError
      createTicketFeedBack { message data callBackTime }
    }
  }`,
  updateStatusFeedBackChat: `mutation updateStatusFeedBackChat($ticketID: [Int], $statusID: Int) {
    updateStatusFeedBackChat(ticketID: $ticketID, statusID: $statusID) { isError message }
  }`,
} as const

export const supportQueries = {
  get_lstSuggestion: `query getListFeedBack($inputRequest: ERPPageIndexRequest!) {
    getListFeedBack(inputRequest: $inputRequest) ${ticketList}
  }`,
  get_lstSuggestion_old: `query getListFeedBack($inputRequest: ERPPageIndexRequest!) {
    getListFeedBack(inputRequest: $inputRequest) {
      isError message
      listTicketFeedBack {
        ticketID channelID contentFeedBack createDate statusName updateDuseNote updateDate totalRow
      }
    }
  }`,
  detailTicketSuggestion: `query getDetailFeedBack($ticketID: Int!) {
    getDetailFeedBack(ticketID: $ticketID) {
      isError message
      detailTicketFeedBack {
        ticketID contentFeedBack customerFeedBack createDate channelID statusName statusID updateDuseNote
        updateDate genCompanyID isCallBack thumnailBranch
        resultSurvey { sourceID surveyID resultSurvey }
        listURLFeedBack { image }
      }
    }
  }`,
  detailTicketSuggestionOld: `query getDetailFeedBack($ticketID: Int!) {
    getDetailFeedBack(ticketID: $ticketID) {
      isError message
      detailTicketFeedBack {
        ticketID contentFeedBack createDate channelID statusName statusID updateDuseNote updateDate
        resultSurvey { sourceID surveyID resultSurvey }
        listURLFeedBack { image }
      }
    }
  }`,
  getQuestionRating: `query getListSurveyFeedBack {
    getListSurveyFeedBack {
      isError message
      listQuestionFeedBack { questionID questionName questionType listAnswer { answerID answerName } }
    }
  }`,
  getListPartnerID: `query getListPartnerID {
    getListPartnerID {
      isError message totalRow
      listPartner { partnerID partnerName thumnailBranch }
    }
  }`,
  getListTicketFeedBackChat: `query getListTicketFeedBackChat($inputRequest: ERPPageIndexRequest) {
    getListTicketFeedBackChat(inputRequest: $inputRequest) ${ticketList}
  }`,
  getDetailFeedBackChat: `query getDetailFeedBackChat($ticketID: Int) {
    getDetailFeedBackChat(ticketID: $ticketID) {
      isError message
      detailTicketFeedBack {
        topicID genCompanyID isCallBack thumnailBranch ticketID contentFeedBack customerFeedBack createDate
        statusName statusID updateDuseNote updateDate channelID totalRow
        listURLFeedBack { image }
        resultSurvey { sourceID surveyID resultSurvey resultSurveyID }
      }
    }
  }`,
  getCategoryTopicById: `query getCategoryTopicById($categoryId: Int) {
    getCategoryTopicById(categoryId: $categoryId) {
      isError message
      listCategoryTopicResponse { categoryId topicId topicName }
    }
  }`,
} as const
