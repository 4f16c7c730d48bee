const { unusedKits } = require('./plugins/unusedKits');

/** A phone build holds only the vendors' kits whose keys are set. */
module.exports = {
  dependencies: Object.fromEntries(unusedKits().map((name) => [name, { platforms: { android: null } }])),
};
