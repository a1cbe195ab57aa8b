import AVFoundation
import ExpoFileSystem
import ExpoModulesCore

/// The films on this iPhone. Everything runs on the main queue.
final class Films: NSObject, AVAssetDownloadDelegate {
  static let shared = Films()
  static let sessionName = "films"

  var onFailure: ((_ id: String, _ error: Error) -> Void)?
  /// Called once all is noted that happened while the app was away.
  var onEventsEnd: (() -> Void)?

  private struct Film: Codable {
    let data: String
    /// Tells a download from a former one of the same film; absent once it has ended without the film.
    var task: Int?
    var path: String?
    var isComplete = false
    /// Its deletion may be cut off.
    var isRemoved = false
  }

  private let notes = URL.applicationSupportDirectory.appending(path: "films.json")
  private var films: [String: Film] = [:]
  private var tasks: [String: URLSessionTask] = [:]
  /// After a start the system needs a moment to name the downloads that went on.
  private var areTasksKnown = false
  private var session: AVAssetDownloadURLSession!

  private override init() {
    super.init()
    if let data = try? Data(contentsOf: notes) {
      films = (try? JSONDecoder().decode([String: Film].self, from: data)) ?? [:]
    }
    for (id, film) in films where film.isRemoved { remove(id) }

    let configuration = URLSessionConfiguration.background(withIdentifier: Films.sessionName)
    session = AVAssetDownloadURLSession(
      configuration: configuration, assetDownloadDelegate: self, delegateQueue: .main)
    session.getAllTasks { running in
      DispatchQueue.main.async {
        for task in running {
          // Its film may have been deleted or begun anew meanwhile.
          if let id = self.findId(of: task) { self.tasks[id] = task } else { task.cancel() }
        }
        self.areTasksKnown = true
      }
    }
  }

  func list() -> [[String: Any]] {
    films.filter { !$0.value.isComplete || isHere($0.value) }.map { id, film in
      [
        "id": id,
        "data": film.data,
        "isComplete": film.isComplete,
        "address": film.path.map(locate)?.absoluteString ?? "",
      ]
    }
  }

  /// 1 only when all of it is here; nothing when it isn't here nor on its way.
  func progress(of id: String) -> Double? {
    guard let film = films[id], film.task != nil else { return nil }
    if film.isComplete { return isHere(film) ? 1 : nil }
    // The system can lose downloads without a word, and a new iPhone gets only the notes.
    guard let task = tasks[id] else { return areTasksKnown ? nil : 0 }
    return min(task.progress.fractionCompleted, 0.99)
  }

  func start(_ id: String, _ configuration: AVAssetDownloadConfiguration, _ data: String) {
    remove(id)
    let task = session.makeAssetDownloadTask(downloadConfiguration: configuration)
    task.taskDescription = id
    films[id] = Film(data: data, task: task.taskIdentifier)
    tasks[id] = task
    save()
    task.resume()
  }

  func remove(_ id: String) {
    tasks.removeValue(forKey: id)?.cancel()
    if let path = films[id]?.path {
      films[id]?.isRemoved = true
      save()
      try? FileManager.default.removeItem(at: locate(path))
    }
    films[id] = nil
    save()
  }

  // MARK: - AVAssetDownloadDelegate

  /// Also called for what a stopped download leaves.
  func urlSession(
    _ session: URLSession, assetDownloadTask task: AVAssetDownloadTask, didFinishDownloadingTo location: URL
  ) {
    if let id = findId(of: task) {
      films[id]?.path = location.relativePath
      save()
    } else {
      try? FileManager.default.removeItem(at: locate(location.relativePath))
    }
  }

  func urlSession(_ session: URLSession, task: URLSessionTask, didCompleteWithError error: Error?) {
    guard let id = findId(of: task), let data = films[id]?.data else { return }
    tasks[id] = nil
    if let error {
      remove(id)
      if !error.isStop {
        // The app may not be there to hear of it: then it begins the film again when it is opened.
        films[id] = Film(data: data)
        save()
      }
      onFailure?(id, error)
    } else {
      films[id]?.isComplete = true
      save()
    }
  }

  func urlSessionDidFinishEvents(forBackgroundURLSession session: URLSession) {
    onEventsEnd?()
    onEventsEnd = nil
    // Expo answers the system once all its parts have, and its file system waits for this, whatever the session.
    ExpoAppDelegateSubscriberRepository
      .getSubscriberOfType(FileSystemBackgroundSessionHandler.self)?
      .invokeCompletionHandler(forSessionIdentifier: Films.sessionName)
  }

  // MARK: - Notes

  private func findId(of task: URLSessionTask) -> String? {
    task.taskDescription.flatMap { films[$0]?.task == task.taskIdentifier ? $0 : nil }
  }

  /// The viewer can also delete films in the system's settings.
  private func isHere(_ film: Film) -> Bool {
    guard let path = film.path else { return false }
    return FileManager.default.fileExists(atPath: locate(path).path)
  }

  /// The home folder moves with every update of the app. Up to iOS 18 the system names films below it, since then
  /// by their whole path.
  private func locate(_ path: String) -> URL {
    let start = path.range(of: "Library/", options: .backwards)?.lowerBound ?? path.startIndex
    return URL(fileURLWithPath: NSHomeDirectory()).appending(path: path[start...])
  }

  private func save() {
    try? FileManager.default.createDirectory(at: .applicationSupportDirectory, withIntermediateDirectories: true)
    try? JSONEncoder().encode(films).write(to: notes, options: .atomic)
  }
}
