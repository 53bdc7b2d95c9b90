Pod::Spec.new do |s|
  s.name           = 'LauncherIcon'
  s.version        = '1.0.0'
  s.summary        = 'Switches the launcher icon between the variants that the app carries.'
  s.license        = 'UNLICENSED'
  s.author         = 'Kelvo'
  s.homepage       = 'https://kelvo.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { :path => '.' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'

  s.source_files = '**/*.swift'
  s.resources = 'icons/*.png'
end
