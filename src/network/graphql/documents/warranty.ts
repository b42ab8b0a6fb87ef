const warrantyList = `{
  isError message isSyncingData
  listProductWarranty {
    mobilePhone productId productName iMei outOfSystemDate toDate brandID thumnailBranch typeWarranty
    createdDate mainGroupID subGroupID jobCardId jobCardStatusID jobCardStatus jobCardSeq ticketWarrantyID
    description outputVoucherId outputVoucherDetailId totalQuantityJobCard quantityRemaining create
    isHomeWarranty totalNumber rowNumber
  }
}`

export const warrantyMutations = {
  setGuarantee: `mutation createWarrantyRequest($ERPRequestCreateCare: CRMCreateWarrantyRequest!) {
    createWarrantyRequest(inputRequest: $ERPRequestCreateCare) {
      isError message messageDetail
      createWarrantyResult { message messageDetail }
    }
  }`,
  sentFeedbackWarrantyComplaint: `mutation createSurveyWarrantyFeedBack(
    $inputRequest: CRMCreateSurveyRequest!
  ) {
    createSurveyWarrantyFeedBack(inputRequest: $inputRequest) { isError message }
  }`,
} as const

export const warrantyQueries = {
  get_Guarantee: `query getProductWarranty($inputRequest: ERPPageIndexRequest!) {
    getProductWarranty(inputRequest: $inputRequest) ${warrantyList}
  }`,
  get_guarantee_new: `query getProductWarrantyV2($inputRequest: ERPPageIndexRequest!) {
    getProductWarrantyV2(inputRequest: $inputRequest) ${warrantyList}
  }`,
  get_Guarantee_Old: `query getProductWarranty($inputRequest: ERPPageIndexRequest!) {
    getProductWarranty(inputRequest: $inputRequest) {
      isError message isSyncingData
      listProductWarranty {
        mobilePhone productId productName iMei outOfSystemDate toDate typeWarranty createdDate mainGroupID
        subGroupID jobCardId jobCardStatusID jobCardStatus jobCardSeq ticketWarrantyID description
        outputVoucherId outputVoucherDetailId totalQuantityJobCard quantityRemaining create isHomeWarranty
        totalNumber rowNumber
      }
    }
  }`,
  get_Detail_Guarantee: `query getProductWarrantyDetail($inputRequest: CRMCreateWarrantyRequest!) {
    getProductWarrantyDetail(inputRequest: $inputRequest) {
      isError message
      listProductWarrantyDetail {
        mobilePhone productId productName iMei outOfSystemDate toDate typeWarranty channelID createdDate
        jobCardId jobCardStatusID jobCardStatus description outputVoucherId outputVoucherDetailId jobCardSeq
        listImage
        listResultSurvey { sourceID surveyID resultSurveyID resultSurvey }
      }
    }
  }`,
  getQuestionRatingGuarntee: `query getListSurveyWarrantyFeedBack {
    getListSurveyWarrantyFeedBack {
      isError message
      listQuestionFeedBack { questionID questionName questionType listAnswer { answerID answerName } }
    }
  }`,
} as const
