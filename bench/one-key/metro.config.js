const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const app = require('../../metro.config');

// Built as the app is, with the packages of the app's folder.
const config = getDefaultConfig(__dirname);
config.watchFolders = [join(__dirname, '../..')];
config.transformer.getTransformOptions = app.transformer.getTransformOptions;

module.exports = config;
