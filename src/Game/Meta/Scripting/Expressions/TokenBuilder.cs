/*
 * Cuts tokens out of an expression by elimination: a set of TokenType flags is intersected with
 * what each added character allows. A caller feeds indexes in order to GrowOneChar, asks
 * IsComplete about the text so far and EndsBefore about the next character, and calls Finish once
 * either says the token is over. Finish settles the remaining flags into one type and resets the
 * state, so the same builder can go on to the next token.
 */
using System.Numerics;

namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>One token under construction: a stretch of the expression and the types that it can still become.</summary>
/// <remarks>
/// The first character sets the possible types and every further one only takes some away. Only white space and the one-symbol
/// operators end an identifier, so <c>a>5</c> is one token that can be nothing. Tables on servers rely on exactly these rules.
/// </remarks>
internal ref struct TokenBuilder(ReadOnlySpan<char> expression, ExpressionTrace? trace)
{
    private const char DecimalSeparator = '.';
    private const string TrueWord = "true";
    private const string FalseWord = "false";
    private const TokenType Number = TokenType.intNum | TokenType.floatNum;

    private readonly ReadOnlySpan<char> _expression = expression;
    private int _start;

    /// <summary>
    /// Holds none for an empty builder and also for a text that can be no token; growing can't
    /// bring a lost type back.
    /// </summary>
    public TokenType PossibleTokens { get; private set; }

    public int Length { get; private set; }

    private readonly ReadOnlySpan<char> Text => _expression.Slice(_start, Length);

    /// <summary>Adds the character at this index of the expression. White space before a token is skipped.</summary>
    public void GrowOneChar(int index)
    {
        char c = _expression[index];
        if (Length == 0)
        {
            if (char.IsWhiteSpace(c))
                return;

            (_start, Length) = (index, 1);
            PossibleTokens = TypesBeginningWith(c);
            trace?.Write($"Grow first char '{c}'. Possible Tokens='{PossibleTokens}'");
            return;
        }

        TokenType old = PossibleTokens;
        // Length grows first because TypesContinuedBy looks at the text including the new
        // character. Indexes must follow one another without gaps, as the text is cut by start and
        // length, not by index.
        Length++;
        PossibleTokens &= TypesContinuedBy(c);
        trace?.Write($"Grow char '{c}'. curr state='{Text}'. Possible Tokens old='{old}', updated='{PossibleTokens}'");
    }

    /// <summary>True when the next character of the expression no longer belongs to this token.</summary>
    public readonly bool EndsBefore(char c)
    {
        // Checked first, so that spaces, operators and commas inside quotes stay in the text; the
        // closing quote is recognised by IsComplete.
        if (CanBe(TokenType.stringConst))
            return Decide(false, "String constant prolongue");
        if (char.IsWhiteSpace(c))
            return Decide(true, "White space interrupt");
        if (Operators.IsOneSymbolOperator(c))
        {
            trace?.Write($"One symbol operand interrupt: '{c}'");
            return true;
        }

        if (CanBe(Number))
            return EndsNumber(c);
        if (CanBe(Operators.All))
        {
            // The longer operator is tried before the shorter is accepted: after '<', a following
            // '=' can still make '<=' and the token goes on, while a following '5' matches nothing
            // and the '<' ends. The slice reaches one past the token, so c has to be the character
            // that follows it in the expression.
            TokenType growing = PossibleTokens & Operators.BeginningWith(_expression.Slice(_start, Length + 1));
            if (growing != TokenType.none)
            {
                trace?.Write($"Don't interrupt for operator: {growing}");
                return false;
            }

            if (CanBe(Operators.WrittenAs(Text)))
                return true;
        }

        bool isName = CanBe(TokenType.methodCall) && IsNameChar(c);
        return Decide(false, isName ? "Don't interrupt for method call token" : "Don't interrupt without check");
    }

    /// <summary>True when the token is whole, whatever follows.</summary>
    public readonly bool IsComplete()
    {
        if (Length == 0)
            return Decide(false, "Skip finalize empty token");
        // A lone quote has to be caught here: it equals itself, so the comparison of first and
        // last character below would take it for a closed text.
        if (Length == 1)
        {
            bool isOperator = Operators.IsOneSymbolOperator(Text[0]);
            string decision = isOperator ? "Finilize as one-symbol operator" : "Don't finilize";
            trace?.Write($"{decision} for state '{Text}'. possible tokens: '{PossibleTokens}'");
            return isOperator;
        }

        // Two symbols such as '>=' leave a single operator type and are complete. 'OR' can still
        // be a name, which makes two types, so it waits for EndsBefore. 'true' is complete at its
        // fourth character although a name is possible too.
        if (!CanBe(TokenType.stringConst))
            return TruthLiteral() != TokenType.none || (CountTypes() == 1 && CanBe(Operators.All));
        if (Text[^1] != Text[0])
            return false;

        trace?.Write($"Finilize as proper string constant: '{Text}', possible tokens: '{PossibleTokens}'");
        return true;
    }

    /// <summary>Returns the token with its one type, and empties the builder.</summary>
    /// <exception cref="ExpressionException">The text is no token.</exception>
    public Token Finish()
    {
        trace?.Write($"Start finilize token. state: '{Text}', type={PossibleTokens}");
        trace?.Write($"Final token types count: {CountTypes()}");
        TokenType type = ChooseType();
        trace?.Write($"Finalized as {type}{(CountTypes() == 1 ? " without collapse" : "")}. val={Text}");
        // The text is copied out before Length is reset, since Text is cut by Length.
        var token = new Token(type, (type == TokenType.stringConst ? Unquoted() : Text).ToString());
        (Length, PossibleTokens) = (0, TokenType.none);
        return token;
    }

    private static bool IsQuoteSymbol(char c) => c is '\'' or '"';

    private static bool IsNameChar(char c) => char.IsAsciiLetterOrDigit(c) || c is '_' or '.' or ':' or '-';

    private readonly bool CanBe(TokenType types) => (PossibleTokens & types) != 0;

    private readonly int CountTypes() => BitOperations.PopCount((uint)PossibleTokens);

    private readonly bool Decide(bool answer, string reason)
    {
        trace?.Write(reason);
        return answer;
    }

    private readonly TokenType TypesBeginningWith(char c)
    {
        if (char.IsNumber(c))
            return Number;
        if (IsQuoteSymbol(c))
            return TokenType.stringConst;

        // A letter can open a word and a name at once: 't' gives trueConst and methodCall. A '-'
        // gives only sub, so a number never carries its own sign.
        return WordsBeginningWithText() | (char.IsAsciiLetter(c) || c == '_' ? TokenType.methodCall : TokenType.none);
    }

    private readonly TokenType TypesContinuedBy(char c)
    {
        TokenType types = TokenType.stringConst;
        if (CanBe(Operators.All | TokenType.trueConst | TokenType.falseConst))
            types |= WordsBeginningWithText();
        if (char.IsDigit(c))
            types |= Number;
        // The text already ends in c, so only what precedes it is searched. In '12.5' the dot
        // removes intNum and leaves floatNum.
        if (c == DecimalSeparator && !Text[..^1].Contains(DecimalSeparator))
            types |= TokenType.floatNum;
        if (IsNameChar(c))
            types |= TokenType.methodCall;
        return types;
    }

    private readonly TokenType WordsBeginningWithText() => Operators.BeginningWith(Text)
        | (TrueWord.AsSpan().StartsWith(Text, StringComparison.OrdinalIgnoreCase) ? TokenType.trueConst : TokenType.none)
        | (FalseWord.AsSpan().StartsWith(Text, StringComparison.OrdinalIgnoreCase) ? TokenType.falseConst : TokenType.none);

    private readonly bool EndsNumber(char c)
    {
        if (char.IsDigit(c) || (c == DecimalSeparator && !Text.Contains(DecimalSeparator)))
            return false;

        string reason = c == DecimalSeparator ? "Multiple decimal separators interrupt" : "Non-number related symbol interrupt";
        trace?.Write($"{reason}: '{Text}' >| '{c}'");
        return true;
    }

    /// <summary>
    /// Comparing lengths is enough: the flag lasts only while the text is a beginning of the word,
    /// and a beginning of full length is the word.
    /// </summary>
    private readonly TokenType TruthLiteral() =>
        CanBe(TokenType.trueConst) && Length == TrueWord.Length ? TokenType.trueConst
        : CanBe(TokenType.falseConst) && Length == FalseWord.Length ? TokenType.falseConst
        : TokenType.none;

    private readonly TokenType ChooseType()
    {
        if (PossibleTokens == TokenType.none)
            throw new ExpressionException($"Unidentified token type. Value: '{Text}'");
        if (CountTypes() == 1)
            return PossibleTokens;
        // Digits alone fit both kinds and count as an integer: '12' is intNum, while '12.0' has
        // already lost that type at its dot.
        if (PossibleTokens == Number)
            return TokenType.intNum;
        // Exact spelling goes before the name: 'and' is the operator, while 'an' falls through to
        // methodCall. It also settles '>' as moreThan, although '>=' was possible.
        if (Operators.WrittenAs(Text) is var written and not TokenType.none)
        {
            trace?.Write($"Selected operator type : {written} from possible variants: {CountTypes()}");
            return written;
        }

        if (TruthLiteral() is var literal and not TokenType.none)
            return literal;

        return CanBe(TokenType.methodCall)
            ? TokenType.methodCall
            : throw new ExpressionException($"Unhandled token type finalizaiton. Builder state: {Text} tokens: {PossibleTokens}");
    }

    /// <summary>Returns the text between the quotes. There are no escape sequences.</summary>
    private readonly ReadOnlySpan<char> Unquoted()
    {
        // Catches a text still open when the token is finished, such as 'abc without its last
        // quote. The length test also protects the slice below, which needs two characters.
        if (Length < 2 || !IsQuoteSymbol(Text[^1]))
            throw new ExpressionException($"String constant doesn't end with quote symbol: {Text}");
        if (Text[0] != Text[^1])
            throw new ExpressionException($"String constant start and end quotes are different: {Text}");

        return Text[1..^1];
    }
}
