import ExpoModulesCore

/// What the app's script hears of the system's call screen, and can ask of it.
public class CallsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Calls")

    Events(
      "token", "didDisplayIncomingCall", "answerCall", "endCall", "didActivateAudio", "didDeactivateAudio")

    OnStartObserving {
      SystemCalls.shared.listen { [weak self] event, facts in self?.sendEvent(event, facts) }
    }
    OnStopObserving { SystemCalls.shared.listen(nil) }

    Function("removeEndCallTimer") { SystemCalls.shared.stopWaiting() }
    Function("endCall") { (id: String?) in SystemCalls.shared.end(id.flatMap(UUID.init(uuidString:))) }
  }
}

/// A call can be what starts the app: the system wants to see it before any script runs.
public class CallsAppDelegateSubscriber: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    SystemCalls.shared.start()
    return true
  }
}
