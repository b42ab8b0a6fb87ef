import AVFoundation
import CallKit
import PushKit

/// Shows calls that are announced by VoIP push on the system's call screen. Everything happens on the main thread.
final class SystemCalls: NSObject {
  static let shared = SystemCalls()

  typealias Listener = (_ event: String, _ facts: [String: Any]) -> Void

  /// The data of the last call that was announced.
  private(set) var payload: [String: String] = [:]

  private let provider: CXProvider
  private let controller = CXCallController()
  private var registry: PKPushRegistry?
  private var listener: Listener?
  /// What has happened before the app's script could listen.
  private var untold: [(String, [String: Any])] = []
  private var current: UUID?
  private var unanswered: Timer?

  private override init() {
    let configuration = CXProviderConfiguration()
    configuration.supportsVideo = false
    configuration.maximumCallGroups = 1
    configuration.maximumCallsPerCallGroup = 1
    configuration.supportedHandleTypes = [.generic]
    configuration.ringtoneSound = "incoming_call.mp3"
    provider = CXProvider(configuration: configuration)
    super.init()
    // Without a queue the answers to our own reports come on another thread, where no timer runs.
    provider.setDelegate(self, queue: .main)
  }

  func start() {
    let registry = PKPushRegistry(queue: .main)
    registry.delegate = self
    registry.desiredPushTypes = [.voIP]
    self.registry = registry
  }

  func listen(_ listener: Listener?) {
    DispatchQueue.main.async {
      self.listener = listener
      guard let listener else { return }
      self.untold.forEach { listener($0, $1) }
      self.untold = []
    }
  }

  private func tell(_ event: String, _ facts: [String: Any] = [:]) {
    if let listener { listener(event, facts) } else { untold.append((event, facts)) }
  }

  func stopWaiting() {
    DispatchQueue.main.async { self.unanswered?.invalidate() }
  }

  /// Without an id it means the call that is on the screen.
  func end(_ id: UUID?) {
    DispatchQueue.main.async {
      guard let call = id ?? self.current else { return }
      self.controller.request(CXTransaction(action: CXEndCallAction(call: call))) { _ in }
    }
  }

  private func close(_ call: UUID, _ reason: CXCallEndedReason) {
    unanswered?.invalidate()
    provider.reportCall(with: call, endedAt: nil, reason: reason)
    if current == call { current = nil }
  }
}

extension SystemCalls: PKPushRegistryDelegate {
  func pushRegistry(_ registry: PKPushRegistry, didUpdate credentials: PKPushCredentials, for type: PKPushType) {
    tell("token", ["token": credentials.token.map { String(format: "%02x", $0) }.joined()])
  }

  /// The system ends an app that gets such a push and shows no call. So a push that takes a call back shows one briefly, too.
  func pushRegistry(
    _ registry: PKPushRegistry, didReceiveIncomingPushWith push: PKPushPayload, for type: PKPushType,
    completion: @escaping () -> Void
  ) {
    let data = push.dictionaryPayload.reduce(into: [String: String]()) { texts, field in
      if let name = field.key as? String, name != "aps" { texts[name] = "\(field.value)" }
    }
    let isTakenBack = data["ACTION"] == "TURN_OFF_POPUP"
    let earlier = data["custom_notification"] == payload["custom_notification"] ? current : nil

    let call = UUID()
    let update = CXCallUpdate()
    update.remoteHandle = CXHandle(type: .generic, value: data["CALLER_FULLNAME"] ?? "")
    update.localizedCallerName = data["CALLER_FULLNAME"]
    update.supportsHolding = false
    update.supportsGrouping = false
    update.supportsUngrouping = false
    provider.reportNewIncomingCall(with: call, update: update) { [self] error in
      completion()
      if isTakenBack {
        close(call, .remoteEnded)
        if let earlier { close(earlier, .remoteEnded) }
        return
      }
      // The system has not shown the call, for example because the customer doesn't want to be disturbed.
      if error != nil { return }
      payload = data
      current = call
      tell("didDisplayIncomingCall", ["callUUID": call.uuidString])
      let seconds = Double(data["ttl_popup"] ?? "") ?? 30
      unanswered = Timer.scheduledTimer(withTimeInterval: seconds, repeats: false) { [weak self] _ in
        self?.close(call, .unanswered)
      }
    }
  }
}

extension SystemCalls: CXProviderDelegate {
  func providerDidReset(_ provider: CXProvider) {
    current = nil
    tell("endCall", ["callUUID": ""])
  }

  func provider(_ provider: CXProvider, perform action: CXAnswerCallAction) {
    tell("answerCall", ["callUUID": action.callUUID.uuidString])
    action.fulfill()
  }

  func provider(_ provider: CXProvider, perform action: CXEndCallAction) {
    unanswered?.invalidate()
    if current == action.callUUID { current = nil }
    tell("endCall", ["callUUID": action.callUUID.uuidString])
    action.fulfill()
  }

  /// Only from here on can the sound of a call be heard.
  func provider(_ provider: CXProvider, didActivate audioSession: AVAudioSession) {
    tell("didActivateAudio")
  }

  func provider(_ provider: CXProvider, didDeactivate audioSession: AVAudioSession) {
    tell("didDeactivateAudio")
  }
}
