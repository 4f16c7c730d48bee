const { projects, ...all } = require('../jest.config');

/** `npm run test:unit` */
module.exports = {
  ...all,
  projects: projects.filter(({ displayName }) => displayName !== 'slow'),
};
