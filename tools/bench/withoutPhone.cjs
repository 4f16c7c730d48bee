// The studio engine imports native modules, which only a bundler can read.
const Module = require('node:module');

const resolve = Module._resolveFilename;
Module._resolveFilename = (name, ...rest) =>
  resolve(name === 'react-native' ? 'react-native-web' : name, ...rest);
