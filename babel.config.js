/** Jest has no `import()`. In tests it becomes a `require` that is just as late. */
const lateRequire = ({ types: t, template }) => {
  const late = template.expression('Promise.resolve().then(() => require(MODULE))');
  return {
    visitor: {
      CallExpression(path) {
        if (t.isImport(path.node.callee)) path.replaceWith(late({ MODULE: path.node.arguments[0] }));
      },
    },
  };
};

module.exports = (api) => {
  const test = api.env('test');
  return { presets: ['babel-preset-expo'], plugins: test ? [lateRequire] : [] };
};
