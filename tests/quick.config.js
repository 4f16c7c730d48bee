const { projects, ...all } = require('../jest.config');

/** Used by `npm run test:unit`. */
module.exports = {
  ...all,
  projects: projects.filter(({ displayName }) => displayName !== 'slow'),
};
