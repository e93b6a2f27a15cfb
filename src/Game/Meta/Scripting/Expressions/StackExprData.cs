namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>An entry of the compiler's stacks: a value with its deferred computation, or an operator without one.</summary>
/// <param name="Token">The kind of a value, or the type of an operator.</param>
/// <param name="Expression">A <see cref="Func{TResult}"/> of the value's kind.</param>
/// <param name="SourceValue">The identifier of a call; otherwise a description for the trace.</param>
/// <param name="ParenthesisDepth">The nesting at which the entry was made.</param>
internal readonly record struct StackExprData(TokenType Token, Delegate? Expression, string SourceValue, int ParenthesisDepth)
{
    public bool IsNumber => Token is TokenType.intNum or TokenType.floatNum;

    /// <summary>Returns the kind of the values of a type.</summary>
    /// <exception cref="ExpressionException">Expressions have no such values, as for long and double.</exception>
    public static TokenType ConvertTypeToToken(Type type) =>
        type == typeof(bool) ? TokenType.boolean
        : type == typeof(int) ? TokenType.intNum
        : type == typeof(float) ? TokenType.floatNum
        : type == typeof(string) ? TokenType.stringConst
        : type == typeof(NoValue) ? TokenType.voidToken
        : throw new ExpressionException($"Unexpected retType: {type.Name}");

    /// <exception cref="ExpressionException">The entry has no value.</exception>
    public Type ConvertTokenToType() => Token switch
    {
        TokenType.boolean => typeof(bool),
        TokenType.intNum => typeof(int),
        TokenType.floatNum => typeof(float),
        TokenType.stringConst => typeof(string),
        _ => throw new ExpressionException($"Not a value token can't be converted to type. Token: {Token}"),
    };

    public Func<T> As<T>() => (Func<T>)Expression!;

    /// <summary>Returns the computation of a number of either kind as a float.</summary>
    public Func<float> AsFloat() => Expression is Func<int> whole ? () => whole() : As<float>();

    public override string ToString() => $"{Token}: {SourceValue}: depth={ParenthesisDepth}";
}
