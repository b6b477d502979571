/**
 * A lint rule: a component that reads observable fields of a mobx class must be an `observer`, or it doesn't redraw
 * when they change. Values that only give a state its first value may be read anywhere.
 */
module.exports = {
  meta: { type: 'problem', schema: [], messages: { missing: 'Make {{component}} an observer: it reads `{{read}}`.' } },
  create(context) {
    const { program, esTreeNodeToTSNodeMap } = context.sourceCode.parserServices;
    // The rule needs types, which plain JavaScript doesn't have.
    if (!program) return {};
    const checker = program.getTypeChecker();
    const typeOf = node => checker.getTypeAtLocation(esTreeNodeToTSNodeMap.get(node));

    const isObserved = type =>
      type.isIntersection()
        ? type.types.some(isObserved)
        : !!type.getSymbol()?.declarations?.some(each => /\bmake(Auto)?Observable\b/.test(each.getText()));

    /** The name of the plain component that a value is drawn in. Callbacks, hooks and observers have none. */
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
