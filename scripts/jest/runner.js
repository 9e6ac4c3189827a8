// A worker's memory takes Node.js longer to free than Jest waits, which then calls it a leak.
process.once('beforeExit', () => process.exit());

module.exports = require('jest-circus/runner');
