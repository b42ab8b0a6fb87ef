Pod::Spec.new do |s|
  s.name           = 'ZelvanoCalls'
  s.version        = '1.0.0'
  s.summary        = 'Calls of the call centre on the call screen of the iPhone'
  s.license        = 'UNLICENSED'
  s.author         = 'Zelvano'
  s.homepage       = 'https://zelvano.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { :path => '.' }
  s.static_framework = true
  s.frameworks     = 'CallKit', 'PushKit', 'AVFoundation'
  s.dependency 'ExpoModulesCore'
  s.source_files   = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
