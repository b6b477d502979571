/**
 * A lint rule: a component that reads what a mobx class observes is an `observer`, or it would not redraw when that
 * changes. What only its state begins with may be read anywhere.
 */
module.exports = {
  meta: { type: 'problem', schema: [], messages: { missing: 'Make {{component}} an observer: it reads `{{read}}`.' } },
  create(context) {
    const { program, esTreeNodeToTSNodeMap } = context.sourceCode.parserServices;
    // Plain JavaScript has no types.
    if (!program) return {};
    const checker = program.getTypeChecker();
    const typeOf = node => checker.getTypeAtLocation(esTreeNodeToTSNodeMap.get(node));

    const isObserved = type =>
      type.isIntersection()
        ? type.types.some(isObserved)
        : !!type.getSymbol()?.declarations?.some(each => /\bmake(Auto)?Observable\b/.test(each.getText()));

    /** The name of the plain component that draws with a value; none for callbacks, hooks and observers. */
    const componentAround = node => {
      let around = node.parent;
      while (around && !/Function/.test(around.type)) {
        if (around.type === 'CallExpression' && around.callee.name === 'useState') return undefined;
        around = around.parent;
      }
      const { parent } = around ?? {};
      if (!parent || parent.type === 'CallExpression') return undefined;
      const name = around.id?.name ?? (parent.type === 'VariableDeclarator' ? parent.id.name : undefined);
      return /^[A-Z]/.test(name) ? name : undefined;
    };

    const check = (object, reads) => {
      const component = componentAround(object);
      if (!component || !isObserved(typeOf(object))) return;
      for (const node of reads) {
        const isMethod = typeOf(node).getCallSignatures().length > 0;
        const data = { component, read: context.sourceCode.getText(node) };
        if (!isMethod) context.report({ node, messageId: 'missing', data });
      }
    };
    return {
      MemberExpression: node => check(node.object, [node]),
      'VariableDeclarator[id.type="ObjectPattern"][init]': ({ id, init }) =>
        check(
          init,
          id.properties.flatMap(each => (each.type === 'Property' ? [each.value] : [])),
        ),
    };
  },
};
