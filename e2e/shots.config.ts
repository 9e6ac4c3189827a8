import journeys from '../playwright.config';

export default {
  ...journeys,
  testDir: '.',
  testMatch: 'shots.ts',
  outputDir: '../test-results/shots',
  reporter: 'dot',
  globalTeardown: './shots-page.ts',
};
