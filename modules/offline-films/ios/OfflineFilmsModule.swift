import AVFoundation
import ExpoModulesCore

/// Its functions are described beside their callers, in src/platform/downloads/index.ts.
public final class OfflineFilmsModule: Module {
  public func definition() -> ModuleDefinition {
    Name("OfflineFilms")

    Events("failure")

    OnCreate {
      DispatchQueue.main.async {
        Films.shared.onFailure = { [weak self] id, error in
          self?.sendEvent("failure", toFailure(id, error))
        }
      }
    }

    AsyncFunction("list") {
      Films.shared.list()
    }.runOnQueue(.main)

    AsyncFunction("getProgress") { (id: String) in
      Films.shared.progress(of: id)
    }.runOnQueue(.main)

    AsyncFunction("start") { (id: String, url: URL, bitrate: Double, title: String, data: String) in
      let asset = AVURLAsset(url: url)
      let configuration = AVAssetDownloadConfiguration(asset: asset, title: title)
      let content = configuration.primaryContentConfiguration
      // Some have only sound.
      let pictures = try await asset.load(.variants)
        .filter { $0.videoAttributes != nil }
        .sorted { ($0.peakBitRate ?? 0) < ($1.peakBitRate ?? 0) }
      // The best picture that needs no more than the bit rate, with the sound and the subtitles of every language.
      if let best = pictures.last(where: { ($0.peakBitRate ?? 0) <= bitrate }) ?? pictures.first {
        content.variantQualifiers = [AVAssetVariantQualifier(variant: best)]
      }
      content.mediaSelections = try await asset.load(.allMediaSelections)
      await MainActor.run { Films.shared.start(id, configuration, data) }
    }

    AsyncFunction("remove") { (id: String) in
      Films.shared.remove(id)
    }.runOnQueue(.main)
  }
}

private func toFailure(_ id: String, _ error: Error) -> [String: Any] {
  let details = error as NSError
  return [
    "id": id,
    "isDiskFull": error.isCaused(by: AVFoundationErrorDomain, AVError.diskFull.rawValue)
      || error.isCaused(by: NSPOSIXErrorDomain, Int(ENOSPC))
      || error.isCaused(by: NSCocoaErrorDomain, NSFileWriteOutOfSpaceError),
    "isStopped": error.isStop,
    // The system's media service has died, and the download with it; or the viewer has swiped the app away.
    "isWorthRetry": error.isCaused(by: AVFoundationErrorDomain, AVError.mediaServicesWereReset.rawValue)
      || details.userInfo[NSURLErrorBackgroundTaskCancelledReasonKey] != nil,
    "code": "\(details.domain) \(details.code)",
    "message": details.localizedDescription,
  ]
}

extension Error {
  func isCaused(by domain: String, _ code: Int) -> Bool {
    let error = self as NSError
    let causes = [error] + error.underlyingErrors.map { $0 as NSError }
    return causes.contains { $0.domain == domain && $0.code == code }
  }

  /// By the viewer: since iOS 26 the system shows downloads itself, with a button that ends them.
  var isStop: Bool { isCaused(by: NSCocoaErrorDomain, NSUserCancelledError) }
}
