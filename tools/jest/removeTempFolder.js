/**
 * Deletes the folder that `makeTempFolder.js` has put into TMPDIR.
 */
const { rmSync } = require('node:fs');

module.exports = async () => rmSync(process.env.TMPDIR, { recursive: true, force: true });
