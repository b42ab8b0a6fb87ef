export const pointsMutations = {
  createIdentifierCode: `mutation createIdentity { createIdentity { identifier expired datas } }`,
  createAccumulatePoint: `mutation createAccumulatePoint(
    $baseQRCode: String!, $identifier: String!, $saleOrderID: String!, $deviceName: String!
  ) {
    createAccumulatePoint(
      baseQRCode: $baseQRCode, identifier: $identifier, saleOrderID: $saleOrderID, deviceName: $deviceName
    ) {
      isError messageDetail
      statusAccumulate { status point pendingTime }
    }
  }`,
  createPoint: `mutation createAccumulatePoint(
    $baseQRCode: String!, $identifier: String!, $saleOrderID: String!
  ) {
    createAccumulatePoint(baseQRCode: $baseQRCode, identifier: $identifier, saleOrderID: $saleOrderID) {
      isError messageDetail
      statusAccumulate { status point pendingTime }
    }
  }`,
  vudiverEventPreOrder: `mutation vudiverEventPreOrder($baseQRCode: String!) {
    vudiverEventPreOrder(baseQRCode: $baseQRCode) { isError messageDetail }
  }`,
  acceptPoint: `mutation doAccessPoint($entryKey: String!, $idNotify: Int!) {
    doAccessPoint(entryKey: $entryKey, idNotify: $idNotify) {
      isError message
      applyPointReponse { status statusMessage }
    }
  }`,
  rejectPoint: `mutation doRejectPoint($entryKey: String!, $idNotify: Int!, $note: String!) {
    doRejectPoint(entryKey: $entryKey, idNotify: $idNotify, note: $note) {
      isError message
      applyPointReponse { status statusMessage }
    }
  }`,
  accepPointPending: `mutation accepPointPending($inputRequest: ERPAccepAllPointPending!) {
    accepPointPending(inputRequest: $inputRequest) {
      isError message
      applyPointReponse {
        status statusMessage
        errorEntries { entryKey status statusMessage }
      }
    }
  }`,
  createSEC: `mutation createCheque($points: String!) {
    createCheque(points: $points) {
      isError message messageDetail
      responseCheque { status statusMessage chequeCode points expiredDate chequeID vudiverTransactionID }
    }
  }`,
  deleteSEC: `mutation deleteCheque($inputRequest: ERPDeleteChequeRequest!) {
    deleteCheque(inputRequest: $inputRequest) { isError messageDetail statusDeleteCheque { status } }
  }`,
} as const

export const pointsQueries = {
  getTotalPoints: `query getTotalPointByCustomer {
    getTotalPointByCustomer {
      isError messageDetail
      pointByCustomer { expiringPoint availablePoint pendingPoint totalPoint usablePoint minExpiredDate }
    }
  }`,
  getHistoryPoint: `query getPointHistoryByCustomer($request: ERPPointHistoryRequest!) {
    getPointHistoryByCustomer(inputRequest: $request) {
      isError messageDetail
      pointHistoryResponse {
        totalRow
        listPointHistoryInfo {
          pointInformationCode voucherconcern point pointTypeID thumnailBranch pointType pointInformationID
          pointInformation partnerID partnerName createDate
        }
      }
    }
  }`,
  getHistoryPointAccordingMonth: `query getPointHistoryByCustomer($request: ERPPointHistoryRequest!) {
    getPointHistoryByCustomer(inputRequest: $request) {
      isError messageDetail
      pointHistoryResponse {
        totalRow
        listPointHistoryInfo {
          voucherconcern point pointTypeID thumnailBranch pointType pointInformationID pointInformation
          partnerID partnerName createDate
        }
        listERPPointHistoryByMonth { earnedPoint availablePoint lockedPoint usedPoint month year }
      }
    }
  }`,
  getListCheque: `query ($request: ERPCreateChequeRequest!) {
    getChequeByCustomer(inputRequest: $request) {
      isError messageDetail
      chequeByCustomer {
        customerID
        listChequeInfo {
          customerID chequeID point isLocked chequeCode chequeState createdDate expiredDate cancelDate
          usedDate
        }
      }
    }
  }`,
  getPendingPointsByCustomer: `query getPendingPointsByCustomer {
    getPendingPointsByCustomer {
      isError message
      erpGetPendingPointsByCustomer {
        activityID activityTypeID hashID point pointState customerID partnerID lastActivityDate
        voucherConcern methodType inputTime reason thumnailBranch
      }
    }
  }`,
} as const
