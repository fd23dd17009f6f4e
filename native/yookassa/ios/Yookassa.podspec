Pod::Spec.new do |s|
  s.name           = 'Yookassa'
  s.version        = '1.0.0'
  s.summary        = 'The payment provider\'s SDK for the app\'s script'
  s.author         = 'DOVRELA'
  s.homepage       = 'https://yookassa.ru'
  s.license        = 'UNLICENSED'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { :git => '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'
  # Where it comes from stands in ../plugin.ts.
  s.dependency 'YooKassaPayments'

  s.source_files = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
