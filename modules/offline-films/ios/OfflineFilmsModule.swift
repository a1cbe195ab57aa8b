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
          self?.sendEvent("failure", toFailure(id, error as NSError))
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

private func toFailure(_ id: String, _ error: NSError) -> [String: Any] {
  let causes = [error] + error.underlyingErrors.map { $0 as NSError }
  func isCause(_ domain: String, _ code: Int) -> Bool {
    causes.contains { $0.domain == domain && $0.code == code }
  }
  return [
    "id": id,
    "isDiskFull": isCause(AVFoundationErrorDomain, AVError.diskFull.rawValue)
      || isCause(NSPOSIXErrorDomain, Int(ENOSPC))
      || isCause(NSCocoaErrorDomain, NSFileWriteOutOfSpaceError),
    // Since iOS 26 the system shows downloads itself, with a button that ends them.
    "isStopped": isCause(NSCocoaErrorDomain, NSUserCancelledError),
    // The system's media service has died, and the download with it.
    "isWorthRetry": isCause(AVFoundationErrorDomain, AVError.mediaServicesWereReset.rawValue),
    "code": "\(error.domain) \(error.code)",
    "message": error.localizedDescription,
  ]
}
