const { writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { withDangerousMod } = require('expo/config-plugins')

/** Notes in the Android and the iOS project for which stage they are: `stage.js` puts no other scripts into them. */
module.exports = (config, stage) =>
  ['android', 'ios'].reduce(
    (changed, platform) =>
      withDangerousMod(changed, [
        platform,
        (result) => {
          writeFileSync(join(result.modRequest.platformProjectRoot, 'stage'), stage)
          return result
        },
      ]),
    config,
  )
