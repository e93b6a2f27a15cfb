using System.Numerics;

namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>Picks the computation of an operator for the kinds of its operands. Nothing is computed while picking.</summary>
/// <remarks>Integers wrap around, and an integer divided by 0 is 0. The left operand is computed first.</remarks>
internal static class Operations
{
    public static readonly Func<bool> True = static () => true;
    public static readonly Func<bool> False = static () => false;

    /// <returns>A <see cref="Func{TResult}"/> whose type tells the kind of the result.</returns>
    /// <exception cref="ExpressionException">The operator does not take these kinds.</exception>
    public static Delegate CreateExpressionForBinaryOperation(TokenType op, StackExprData a, StackExprData b)
    {
        Delegate? operation = (a.Token, b.Token) switch
        {
            _ when op is TokenType.equal or TokenType.notEqual => Equality(op, a, b),
            (TokenType.intNum, TokenType.intNum) => OfIntegers(op, a.As<int>(), b.As<int>()),
            _ when a.IsNumber && b.IsNumber => OfFloats(op, a.AsFloat(), b.AsFloat()),
            (TokenType.stringConst, TokenType.stringConst) => OfTexts(op, a.As<string?>(), b.As<string?>()),
            (TokenType.boolean, TokenType.boolean) => OfTruths(op, a.As<bool>(), b.As<bool>()),
            _ => null,
        };
        return operation ?? throw new ExpressionException(
            $"{ErrorNumber(op, a.Token)}Unexpected binary operation '{op}' operands: a='{a.Token}', b={b.Token}");
    }

    /// <exception cref="ExpressionException">The operand is a text or has no value.</exception>
    public static Func<bool> Not(StackExprData operand) => operand.Expression switch
    {
        Func<bool> truth => () => !truth(),
        Func<int> whole => () => whole() == 0,
        Func<float> number => () => number() == 0,
        _ => throw new ExpressionException($"Unexpected token type '{operand.Token}' for operand of the Not unary operator"),
    };

    /// <summary>A number is true unless it is 0. A text is false and is never computed; a call without result is made.</summary>
    public static Func<bool> ToPredicate(StackExprData value) => value.Expression switch
    {
        Func<bool> truth => truth,
        Func<int> whole => () => whole() != 0,
        Func<float> number => () => number() != 0,
        Func<NoValue> call => () => RunAsFalse(call),
        _ => False,
    };

    /// <exception cref="ExpressionException">The value is a text or nothing.</exception>
    public static Func<float> ToNumber(StackExprData value) => value.Expression switch
    {
        Func<bool> truth => () => truth() ? 1 : 0,
        _ when value.IsNumber => value.AsFloat(),
        _ => throw new ExpressionException($"1Can't convert token '{value.Token}' into {TokenType.floatNum}"),
    };

    private static bool RunAsFalse(Func<NoValue> call)
    {
        call();
        return false;
    }

    private static Delegate? OfIntegers(TokenType op, Func<int> a, Func<int> b) => op switch
    {
        TokenType.div => () => Divide(a(), b()),
        TokenType.pow => () => Truncate(MathF.Pow(a(), b())),
        _ => OfNumbers(op, a, b),
    };

    private static Delegate? OfFloats(TokenType op, Func<float> a, Func<float> b) => op switch
    {
        TokenType.div => () => a() / b(),
        TokenType.pow => () => MathF.Pow(a(), b()),
        _ => OfNumbers(op, a, b),
    };

    private static Delegate? OfNumbers<T>(TokenType op, Func<T> a, Func<T> b)
        where T : INumber<T> => op switch
        {
            TokenType.add => () => a() + b(),
            TokenType.sub => () => a() - b(),
            TokenType.mult => () => a() * b(),
            TokenType.moreThan => () => a() > b(),
            TokenType.moreOrEqual => () => a() >= b(),
            TokenType.lessThan => () => a() < b(),
            TokenType.lessOrEqual => () => a() <= b(),
            _ => (Delegate?)null,
        };

    private static Delegate? OfTexts(TokenType op, Func<string?> a, Func<string?> b) => op switch
    {
        TokenType.add => () => a() + b(),
        TokenType.lessThan => () => StringComparer.InvariantCulture.Compare(a(), b()) < 0,
        _ => (Delegate?)null,
    };

    private static Func<bool>? OfTruths(TokenType op, Func<bool> a, Func<bool> b) => op switch
    {
        TokenType.and => () => a() && b(),
        TokenType.or => () => a() || b(),
        _ => null,
    };

    /// <summary>A float is truncated to compare it with an integer. Other mixed kinds differ without being computed.</summary>
    private static Func<bool>? Equality(TokenType op, StackExprData left, StackExprData right)
    {
        Func<bool>? equal = (left.Expression, right.Expression) switch
        {
            (Func<NoValue>, _) or (_, Func<NoValue>) => null,
            (Func<int> a, Func<int> b) => () => a() == b(),
            (Func<int> a, Func<float> b) => () => a() == Truncate(b()),
            (Func<float> a, Func<int> b) => () => Truncate(a()) == b(),
            (Func<float> a, Func<float> b) => () => a() == b(),
            (Func<string?> a, Func<string?> b) => () => a() == b(),
            (Func<bool> a, Func<bool> b) => () => a() == b(),
            _ => False,
        };
        return equal is null || op == TokenType.equal ? equal : () => !equal();
    }

    private static int Divide(int a, int b) => b switch
    {
        0 => 0,
        -1 => unchecked(-a),
        _ => a / b,
    };

    /// <summary>NaN gives 0, both infinities the lowest integer, and other values out of range the nearer bound.</summary>
    private static int Truncate(float value) => float.IsInfinity(value) ? int.MinValue : int.CreateSaturating(value);

    /// <summary>The number at the head of the error message, which tells the operator and the kind of its left operand.</summary>
    private static int ErrorNumber(TokenType op, TokenType left)
    {
        int byNumber = left switch { TokenType.intNum => 0, TokenType.floatNum => 1, _ => 2 };
        int byKind = left switch { TokenType.stringConst => 3, TokenType.voidToken => 4, _ => byNumber };
        int byTruth = left == TokenType.boolean ? 0 : 1;
        return op switch
        {
            TokenType.add => left is TokenType.boolean or TokenType.voidToken ? 3 : byNumber,
            TokenType.sub => 4 + byNumber,
            TokenType.mult => 7 + byNumber,
            TokenType.div => 10 + byNumber,
            TokenType.pow => 13 + byNumber,
            TokenType.and => 16 + byTruth,
            TokenType.or => 18 + byTruth,
            TokenType.moreThan => 20 + byNumber,
            TokenType.moreOrEqual => 23 + byNumber,
            TokenType.lessThan => 26 + byNumber,
            TokenType.lessOrEqual => 29 + byNumber,
            TokenType.equal => 32 + byKind,
            TokenType.notEqual => 37 + byKind,
            _ => throw new ExpressionException($"42Unexpected binary operator token: {op}"),
        };
    }
}
