const updatePopupProgramByCustomerText = `mutation updatePopupProgramByCustomer(
  $inputRequest: UpdatePopupCustomerRequest
) {
  updatePopupProgramByCustomer(inputRequest: $inputRequest) {
    careResponseData { message messageDetail isError }
  }
}`

const getPopupProgramByCustomerText = `query getPopupProgramByCustomer {
  getPopupProgramByCustomer {
    careResponseData {
      message isError
      listPopupProgramByCustomerResponse {
        popupId popupProgramId popupCustomerId
        listAttributes { attributeCode value valueType }
      }
    }
  }
}`

export const popupsMutations = {
  checkOpenDuplicateNotifi: `mutation {
    updateStatusIsShowPopup { careResponseData { message isError } }
  }`,
  updatePopupProgramByCustomer: updatePopupProgramByCustomerText,
  updatePopupProgramByCustomerChristmas: updatePopupProgramByCustomerText,
} as const

export const popupsQueries = {
  GetPopupProgramByCustomer: getPopupProgramByCustomerText,
  getPopupProgramByCustomer: getPopupProgramByCustomerText,
} as const
