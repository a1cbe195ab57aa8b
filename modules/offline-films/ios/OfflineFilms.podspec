Pod::Spec.new do |s|
  s.name           = 'OfflineFilms'
  s.version        = '1.0.0'
  s.summary        = 'Keeps films on an iPhone'
  s.author         = ''
  s.homepage       = 'https://example.com'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'
  s.dependency 'ExpoFileSystem'

  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
