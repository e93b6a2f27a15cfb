/*
 * Compiles in one pass: the tokenizer splits the text, Process puts each token on the value or the
 * operator stack, and ProcessRemainingOperators applies what is left. Whenever an operator or a
 * call has its operands, they are popped and replaced by one delegate that will compute the result
 * later. Each entry carries the parenthesis depth at which it belongs, and that depth is how the
 * arguments of a call are told from values that stand before it. The stacks are fields shared by
 * all methods, so one instance compiles one expression at a time.
 */
using System.Globalization;

namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>Turns an expression into one typed computation, by operator precedence over stacks of values and operators.</summary>
/// <remarks>
/// All binary operators are left-associative, there is no unary minus, and "not" applies as soon as its operand is whole. An
/// identifier without parentheses must be followed by a binary operator or end the expression. No function of the game runs while
/// compiling, so the stacks are free again before one can evaluate another expression.
/// </remarks>
internal sealed class ExpressionCompiler(FunctionRegistry functions, ExpressionTrace? trace)
{
    private const string UnpairedParenthesis = "close parenthesis token is not paired with open parenthesis token";

    private readonly Tokenizer _tokenizer = new(trace);
    private readonly Stack<StackExprData> _values = [];
    /// <summary>
    /// Besides operators this holds open parentheses, commas and the identifiers of calls that are
    /// not yet complete.
    /// </summary>
    private readonly Stack<StackExprData> _operators = [];

    /// <summary>The arguments of the call that is being closed, the first on top.</summary>
    private readonly Stack<StackExprData> _arguments = [];

    private int _parenthesisDepth;

    private TokenType TopOperator => _operators.TryPeek(out StackExprData top) ? top.Token : TokenType.none;

    /// <summary>The depth of the top value; below all depths when there is none.</summary>
    private int TopValueDepth => _values.TryPeek(out StackExprData top) ? top.ParenthesisDepth : int.MinValue;

    /// <exception cref="ExpressionException">The text is no expression.</exception>
    public StackExprData EvaluateExpressionIntoValue(string expression)
    {
        List<Token> tokens = _tokenizer.ParseExpressionIntoTokensList(expression);
        // A compilation that threw leaves its entries behind, so the stacks are emptied before use
        // and not only after success.
        _values.Clear();
        _operators.Clear();
        _arguments.Clear();
        _parenthesisDepth = 0;
        for (int step = 0; step < tokens.Count; step++)
        {
            Process(tokens[step]);
            trace?.Write($"step={step}, pDepth={_parenthesisDepth}\n## v stack ## {Describe(_values)}"
                + $"\n## op stack ## {Describe(_operators)}");
        }

        trace?.Write($"End remaining processing: {_operators.Count}");
        ProcessRemainingOperators();
        trace?.Write($"Resulting values count: {_values.Count}");
        // Two values with no operator between them, as in "1 2", end here with a count of 2.
        return _values.Count == 1
            ? _values.Pop()
            : throw new ExpressionException($"Incorrect values amount left in the stack: {_values.Count}");
    }

    private static string Describe(Stack<StackExprData> stack) => string.Concat(
        stack.Reverse().Select(static entry => $"*<{entry.Token}>'{entry.SourceValue}'[{entry.ParenthesisDepth}]* "));

    private static Func<T> Constant<T>(T value) => () => value;

    /// <summary>
    /// The invariant culture makes "1.5" mean the same on every device. A whole number above
    /// 2147483647 does not fit an int and is rejected.
    /// </summary>
    private static T Parse<T>(string number)
        where T : IParsable<T> =>
        T.TryParse(number, CultureInfo.InvariantCulture, out T? value)
            ? value
            : throw new ExpressionException($"'{number}' is no {typeof(T).Name}");

    private static Delegate Literal(Token token) => token.Type switch
    {
        TokenType.intNum => Constant(Parse<int>(token.Text)),
        TokenType.floatNum => Constant(Parse<float>(token.Text)),
        TokenType.trueConst => Operations.True,
        TokenType.falseConst => Operations.False,
        _ => Constant(token.Text),
    };

    private void Process(Token token)
    {
        // Binary operators come before the check below because they are the only tokens besides an
        // open parenthesis that may follow a bare identifier.
        if (Operators.IsBinary(token.Type))
        {
            ProcessBinaryOperator(token);
            return;
        }

        if (token.Type != TokenType.parenthesisOpen && TopOperator == TokenType.methodCall)
        {
            throw new ExpressionException($"Unexpected token '{token.Type}' after method identifier "
                + $"'{_operators.Peek().SourceValue}' when expected a parenthesis token or binary operator");
        }

        switch (token.Type)
        {
            case TokenType.parenthesisOpen:
                _parenthesisDepth++;
                PushOperator(token);
                break;
            case TokenType.parenthesisClose:
                CloseParenthesis();
                break;
            case TokenType.methodCall when !functions.Contains(token.Text):
                throw new ExpressionException($"Unknown method identifier '{token.Text}'. All external method calls identifiers "
                    + "should be manually registered via method RegisterExternalFunction or RegisterObject");
            // Any enclosing call will do here, not just the innermost parenthesis. The comma then
            // stays on the stack as the border between two arguments.
            case TokenType.coma when !IsInArgumentList(innermostOnly: false):
                throw new ExpressionException("Coma token is not inside method arguments declaration");
            case TokenType.methodCall or TokenType.coma or TokenType.not:
                PushOperator(token);
                break;
            default:
                PushValue(Literal(token), token.Text, _parenthesisDepth);
                ProcessUnaryOperatorIfNeeded(_parenthesisDepth);
                break;
        }
    }

    private void PushOperator(Token token) => _operators.Push(new StackExprData(token.Type, null, token.Text, _parenthesisDepth));

    private void PushValue(Delegate computation, string source, int depth)
    {
        // Relies on every computation being a Func with a single type argument, its result: a
        // Func<int> is pushed as an int value.
        TokenType kind = StackExprData.ConvertTypeToToken(computation.GetType().GenericTypeArguments[0]);
        _values.Push(new StackExprData(kind, computation, source, depth));
    }

    private void ProcessBinaryOperator(Token token)
    {
        ProcessMethodTokenOnTopOfStackIfNeeded();
        int priority = Operators.PriorityOf(token.Type);
        // Applying operators of equal priority as well makes "a op b op c" mean "(a op b) op c". A
        // parenthesis or comma on top ends the loop, so nothing outside the current group or
        // argument is touched.
        while (Operators.IsBinary(TopOperator) && Operators.PriorityOf(TopOperator) >= priority)
            ApplyBinaryOperator(_operators.Pop().Token, _parenthesisDepth);
        PushOperator(token);
    }

    private void ApplyBinaryOperator(TokenType op, int depth)
    {
        if (_values.Count < 2)
            throw new ExpressionException($"Binary operator '{op}' expected 2 values in stack but got {_values.Count}");

        // The right operand was pushed last and comes off first; swapping these lines would
        // reverse every subtraction and comparison.
        StackExprData b = _values.Pop();
        StackExprData a = _values.Pop();
        string source = trace is null ? "" : $"eval op'{op}' of A='{a.Token}'B='{b.Token}'";
        PushValue(Operations.CreateExpressionForBinaryOperation(op, a, b), source, depth);
    }

    private void ProcessUnaryOperatorIfNeeded(int depth)
    {
        // The loop serves repeated operators, as in "not not a". As the operand is taken at once,
        // "not a op b" means "(not a) op b".
        while (TopOperator == TokenType.not)
        {
            if (!_values.TryPop(out StackExprData operand))
                throw new ExpressionException("Operator not expected a value but values stack is empty");

            _operators.Pop();
            PushValue(Operations.Not(operand), trace is null ? "" : $"not of '{operand.SourceValue}'", depth);
        }
    }

    /// <summary>True when an open parenthesis follows an identifier.</summary>
    private bool IsInArgumentList(bool innermostOnly)
    {
        bool isBelowParenthesis = false;
        foreach (StackExprData entry in _operators)
        {
            // The stack is read from the top, so the entry looked at here lies directly under an
            // open parenthesis. In "f(1 op (2" the inner parenthesis lies on an operator: the
            // innermost test says false, while the wider one goes on down and finds f.
            if (isBelowParenthesis && (innermostOnly || entry.Token == TokenType.methodCall))
                return entry.Token == TokenType.methodCall;

            isBelowParenthesis = entry.Token == TokenType.parenthesisOpen;
        }

        return false;
    }

    private void CloseParenthesis()
    {
        if (IsInArgumentList(innermostOnly: true))
            CloseArgumentList();
        else
            CloseGroup();

        // Both ways of closing need the depth inside the parenthesis, so it drops only afterwards.
        // A "not" before the group can then take the finished value.
        _parenthesisDepth--;
        ProcessUnaryOperatorIfNeeded(_parenthesisDepth);
    }

    /// <summary>A lone value keeps its inner depth, which is why <c>f((1))</c> passes no argument.</summary>
    private void CloseGroup()
    {
        while (_operators.TryPop(out StackExprData entry))
        {
            if (entry.Token == TokenType.parenthesisOpen)
                return;
            // The result gets the outer depth, so in "f((1 op 2))" it counts as an argument of f.
            if (Operators.IsBinary(entry.Token))
                ApplyBinaryOperator(entry.Token, _parenthesisDepth - 1);
        }

        throw new ExpressionException(UnpairedParenthesis);
    }

    private void CloseArgumentList()
    {
        // Arguments are collected from last to first. In "f(a, b op c)" the operator is applied
        // first, then the comma moves its result to the arguments.
        for (TokenType op = _operators.Pop().Token; op != TokenType.parenthesisOpen; op = _operators.Pop().Token)
        {
            if (Operators.IsBinary(op))
                ApplyBinaryOperator(op, _parenthesisDepth);
            else if (op == TokenType.coma && TopValueDepth >= _parenthesisDepth)
                _arguments.Push(_values.Pop());
            else if (op == TokenType.coma)
                throw new ExpressionException("Coma token has no method argument beside it");
        }

        // The first argument has no comma before it. The depth must match exactly, so that "1 op
        // f()" does not take the 1, which has depth 0, as an argument of f at depth 1.
        if (TopValueDepth == _parenthesisDepth)
            _arguments.Push(_values.Pop());
        if (TopValueDepth == _parenthesisDepth)
            throw new ExpressionException("More than one value argument exists for method call without coma separation");

        ProcessMethodIntoValue();
    }

    private void ProcessMethodTokenOnTopOfStackIfNeeded()
    {
        if (TopOperator == TokenType.methodCall)
            ProcessMethodIntoValue();
    }

    private void ProcessMethodIntoValue()
    {
        string identifier = _operators.Pop().SourceValue;
        // Copying runs from the top of the stack and so restores the written order.
        StackExprData[] arguments = [.. _arguments];
        _arguments.Clear();
        ExternalFunction function = functions.Choose(identifier, arguments);
        Delegate call = function.CreateCall(arguments, trace);
        // After a bare identifier this depth is one too low for a moment, but the binary operator
        // that follows gives its result the current depth.
        PushValue(call, trace is null ? "" : $"{identifier} eval", _parenthesisDepth - 1);
        ProcessUnaryOperatorIfNeeded(_parenthesisDepth - 1);
    }

    private void ProcessRemainingOperators()
    {
        ProcessMethodTokenOnTopOfStackIfNeeded();
        // Operators left here rise in priority towards the top, so popping applies the strongest
        // first. An unclosed parenthesis also surfaces here, as an unused operator.
        while (_operators.TryPop(out StackExprData entry))
        {
            if (entry.Token == TokenType.not)
                throw new ExpressionException("Unary operator 'not' was not converted into value in main processing loop");
            if (!Operators.IsBinary(entry.Token))
                throw new ExpressionException($"Unused operator left: {entry.Token}");

            ApplyBinaryOperator(entry.Token, _parenthesisDepth);
        }
    }
}
