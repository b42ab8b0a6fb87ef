import AVFoundation
import CallKit
import PushKit

/// Shows calls that are announced by VoIP push on the system's call screen. Everything happens on the main thread.
final class SystemCalls: NSObject {
  static let shared = SystemCalls()

  typealias Listener = (_ event: String, _ facts: [String: Any]) -> Void

  /// What the push said about the last call that has rung.
  private var payload: [String: String] = [:]

  private let provider: CXProvider
  private let controller = CXCallController()
  private var registry: PKPushRegistry?
  private var listener: Listener?
  /// What has happened before the app's script could listen.
  private var untold: [(String, [String: Any])] = []
  private var current: UUID?
  private var isAnswered = false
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
    provider.reportCall(with: call, endedAt: nil, reason: reason)
    if current == call { forget() }
  }

  private func forget() {
    unanswered?.invalidate()
    current = nil
    isAnswered = false
    // Else a script that starts later would answer a call that is over, or decline the next one.
    untold.removeAll { $0.0 == "answerCall" || $0.0 == "endCall" }
  }

  /// Whether a message that takes a call back means the last one that was shown: it names it, or was sent later.
  private func takesBack(_ message: [String: String]) -> Bool {
    message["custom_notification"] == payload["custom_notification"] || timeSent(message) >= timeSent(payload)
  }

  /// In ms; not a number where a message doesn't tell.
  private func timeSent(_ message: [String: String]) -> Double {
    let text = Data((message["custom_notification"] ?? "").utf8)
    let facts = try? JSONSerialization.jsonObject(with: text) as? [String: Any]
    return Double("\(facts?["timeSend"] ?? "")") ?? .nan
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
        if let current, !isAnswered, takesBack(data) { close(current, .remoteEnded) }
        return
      }
      // The system has not shown the call, for example because the customer doesn't want to be disturbed.
      if error != nil { return }
      tell("didDisplayIncomingCall", ["callUUID": call.uuidString, "payload": data])
      // Whoever talks already finds the other call in the history. Else the newer one rings on.
      if isAnswered { return close(call, .unanswered) }
      if let current { close(current, .unanswered) }
      forget()
      current = call
      payload = data
      let seconds = Double(data["ttl_popup"] ?? "") ?? 30
      unanswered = Timer.scheduledTimer(withTimeInterval: seconds, repeats: false) { [weak self] _ in
        self?.close(call, .unanswered)
      }
    }
  }
}

extension SystemCalls: CXProviderDelegate {
  func providerDidReset(_ provider: CXProvider) {
    forget()
    tell("endCall", ["callUUID": "", "payload": payload])
  }

  func provider(_ provider: CXProvider, perform action: CXAnswerCallAction) {
    isAnswered = true
    tell("answerCall", ["callUUID": action.callUUID.uuidString, "payload": payload])
    action.fulfill()
  }

  func provider(_ provider: CXProvider, perform action: CXEndCallAction) {
    if current == action.callUUID { forget() }
    tell("endCall", ["callUUID": action.callUUID.uuidString, "payload": payload])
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
