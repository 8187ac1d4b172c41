const { mkdtempSync } = require('node:fs');
const { tmpdir } = require('node:os');
const { join } = require('node:path');

/** The phones and services of all tests lie in one folder: a test can't see the end of its process and clean up. */
module.exports = async () => {
  process.env.TMPDIR = mkdtempSync(join(tmpdir(), 'companion-tests-'));
};
