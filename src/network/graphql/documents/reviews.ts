const surveyHeader = `{
  surveyID surveyProgramID customerName customerPhone customerGender note isReassess companyID statusID
  expiryDate isNotExactly callbackTime latchedDataTime survey_numbers
}`

const surveyTicket = `{
  isShowSuport categoryID topicID stausID contentID defaultStatusID supportStatusID isShowSuportCheck
  storeTypeID storeID departmentID lstTag companyID
}`

export const reviewsMutations = {
  sendQuestionUpdateSurvey: `mutation sendQuestionUpdateSurvey(
    $inputRequest: CRMUpdateDataSurveyByCustomerRequest
  ) {
    sendQuestionUpdateSurvey(inputRequest: $inputRequest) { isError message }
  }`,
  insertCommentProduct: `mutation insertCommentProduct($inputRequest: InsertCommentRequest) {
    insertCommentProduct(inputRequest: $inputRequest) { careResponseData { isError message status } }
  }`,
} as const

export const reviewsQueries = {
  getListQuestionUpdateSurvey: `query getListQuestionUpdateSurvey(
    $inputRequest: CRMGetDataSurveyByCustomerRequest
  ) {
    getListQuestionUpdateSurvey(inputRequest: $inputRequest) {
      isError message
      getDataSurveyByCustomerResponse {
        headerData ${surveyHeader}
        questtionDatas {
          questionID questionName questionType condition isShow select
          answers {
            answerID answerName showTexArea showTexArea valueTexArea select isCreateTicket isSendSMS
            isCreateCoupon isShowTextArea isShowCreateTicket isSendBCNB isSendNotify isRequired linkIcon
            textFinal textFinalApp noteTicket isOTP isAppointment valueAppointment isshowDatetime
            valueDatetime showDatetime isAddUserConcern placeHolder isSubAnswer isSubAnsRequired
            listSubAnswer { subAnswerID questionAnswerID value subSelect isDeleted }
            isShowSubAnswer isbelonganswerset listTransfer
            ticketUpdateSurvey ${surveyTicket}
          }
        }
      }
    }
  }`,
  getProductNew: `query getProductNew($productID: String, $siteID: Int, $brandID: Int) {
    getProductNew(productID: $productID, siteID: $siteID, brandID: $brandID) {
      careResponseData {
        isError message
        reviewProductNewResponse {
          productID productName productThumbnail price disPrice percent promotionText gpaScoreRating
          totalRating
        }
      }
    }
  }`,
  getPolicyComment: `query getPolicyComment($siteId: Int) {
    getPolicyComment(siteId: $siteId) {
      careResponseData {
        isError message
        policyCommentResponse {
          htmlID groupID createdUser
          infoLangBO {
            htmlID languageID title content description siteID metaTitle metaDescription url metaKeyWord
            canonical
          }
        }
      }
    }
  }`,
  getProductRatingByCustomer: `query getProductRatingByCustomer(
    $inputRequest: ProductRatingByCustomerRequest
  ) {
    getProductRatingByCustomer(inputRequest: $inputRequest) {
      careResponseData {
        isError message
        productRatingByCustomer { phoneNumber productID site score content createdDate }
      }
    }
  }`,
  getListProductNew: `query getListProductNew($inputRequest: ProductsNewRequest) {
    getListProductNew(inputRequest: $inputRequest) {
      careResponseData {
        isError message
        listProductsNewResponse {
          productId productName productCode image bImage price disPrice percent
          colors { productCode colorName colorCode pictureField bImageField smallImage }
          labelExtend promotions isInstallment0Percent url urlCart urlFull installmentUrl
          rating {
            stRatingNew stScoreNew buyScoreNew1 buyScoreNew2 buyScoreNew3 buyScoreNew4 buyScoreNew5
            stTotalRatingNew stTotalScoreRatingNew allScoreNew1 allScoreNew2 allScoreNew3 allScoreNew4
            allScoreNew5 score1Percent score2Percent score3Percent score4Percent score5Percent totalAll
            totalComment totalRating totalByScore score1 score2 score3 score4 score5 score6 isShowDetailPage
            gpaScoreRating totalAllCountBuy isRatingPage isMobile isZNSRating
          }
          categoryName brand properties status htmlRating
        }
      }
    }
  }`,
  getListQuestionUpdateSurveyV2: `query getListQuestionUpdateSurveyV2(
    $inputRequest: CRMGetDataSurveyByCustomerRequest
  ) {
    getListQuestionUpdateSurveyV2(inputRequest: $inputRequest) {
      isError message
      getDataSurveyByCustomerResponse {
        headerData ${surveyHeader}
        questtionDatas {
          questionID questionName questionType condition isShow select
          answers {
            textStyle { answerID isBold isItalic isUnder fontText colorText }
            answerID answerName showTexArea showTexArea valueTexArea select isCreateTicket isSendSMS
            isCreateCoupon isShowTextArea isShowCreateTicket isSendBCNB isSendNotify isRequired linkIcon
            textFinal textFinalApp noteTicket isOTP isAppointment valueAppointment isshowDatetime
            valueDatetime showDatetime isAddUserConcern placeHolder isSubAnswer isSubAnsRequired
            listSubAnswer { subAnswerID questionAnswerID value subSelect isDeleted }
            isShowSubAnswer isbelonganswerset listTransfer
            ticketUpdateSurvey ${surveyTicket}
          }
          isShowTitle isRequiredChoice
          textStyle { answerID isBold isItalic isUnder fontText colorText }
        }
        blockPosition { surveyProgramID position positionDetail { questionID level } }
        submitRequire { requireName minSelect maxSelect arrayQuestionApply }
      }
    }
  }`,
} as const
