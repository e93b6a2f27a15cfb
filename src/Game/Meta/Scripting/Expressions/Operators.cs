namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>How operators are written, and how tightly they bind.</summary>
internal static class Operators
{
    public const TokenType Binary = TokenType.add | TokenType.sub | TokenType.or | TokenType.and | TokenType.mult | TokenType.div
        | TokenType.pow | TokenType.moreThan | TokenType.lessThan | TokenType.moreOrEqual | TokenType.lessOrEqual
        | TokenType.equal | TokenType.notEqual;

    public const TokenType All = Binary | TokenType.not | TokenType.parenthesisOpen | TokenType.parenthesisClose | TokenType.coma;

    private static readonly (string Form, TokenType Type)[] s_forms =
    [
        ("(", TokenType.parenthesisOpen), (")", TokenType.parenthesisClose), (",", TokenType.coma),
        ("+", TokenType.add), ("-", TokenType.sub), ("*", TokenType.mult), ("/", TokenType.div), ("^", TokenType.pow),
        ("||", TokenType.or), ("OR", TokenType.or), ("&&", TokenType.and), ("AND", TokenType.and),
        ("!", TokenType.not), ("NOT", TokenType.not),
        (">", TokenType.moreThan), ("<", TokenType.lessThan), (">=", TokenType.moreOrEqual), ("<=", TokenType.lessOrEqual),
        ("==", TokenType.equal), ("!=", TokenType.notEqual),
    ];

    /// <summary>True for the characters that always form a token of their own.</summary>
    public static bool IsOneSymbolOperator(char c) => c is '(' or ')' or '+' or '-' or '/' or '*' or '^' or ',';

    public static bool IsBinary(TokenType type) => (type & Binary) != 0;

    /// <summary>Returns the union of the operators with a written form that begins with the text, in any case.</summary>
    public static TokenType BeginningWith(ReadOnlySpan<char> text)
    {
        TokenType found = TokenType.none;
        foreach ((string form, TokenType type) in s_forms)
        {
            if (form.AsSpan().StartsWith(text, StringComparison.OrdinalIgnoreCase))
                found |= type;
        }

        return found;
    }

    /// <summary>Returns the operator that is written exactly so, in any case, or <see cref="TokenType.none"/>.</summary>
    public static TokenType WrittenAs(ReadOnlySpan<char> text)
    {
        foreach ((string form, TokenType type) in s_forms)
        {
            if (text.Equals(form, StringComparison.OrdinalIgnoreCase))
                return type;
        }

        return TokenType.none;
    }

    public static int PriorityOf(TokenType type) => type switch
    {
        TokenType.or => 1,
        TokenType.and => 2,
        TokenType.equal or TokenType.notEqual => 3,
        TokenType.moreThan or TokenType.moreOrEqual or TokenType.lessThan or TokenType.lessOrEqual => 4,
        TokenType.add or TokenType.sub => 5,
        TokenType.mult or TokenType.div => 6,
        TokenType.not => 7,
        TokenType.pow => 8,
        _ => 0,
    };
}
