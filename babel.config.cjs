const icons = require('@mdi/js');

/** The phones' bundler takes modules whole. With the drawings put where they are used, seven thousand others stay out. */
const inlineIcons = ({ types }) => ({
  visitor: {
    ImportDeclaration(path) {
      if (path.node.source.value !== '@mdi/js') return;
      for (const { local, imported } of path.node.specifiers) {
        const drawing = types.stringLiteral(icons[imported.name]);
        for (const use of path.scope.getBinding(local.name).referencePaths) use.replaceWith(drawing);
      }
      path.remove();
    },
  },
});

module.exports = { presets: ['babel-preset-expo'], plugins: [inlineIcons] };
