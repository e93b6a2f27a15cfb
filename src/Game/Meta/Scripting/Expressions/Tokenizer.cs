namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>Cuts an expression into tokens, one character at a time.</summary>
internal sealed class Tokenizer(ExpressionTrace? trace)
{
    private readonly List<Token> _tokens = new(10);

    /// <summary>Returns the tokens in their order. The list is used again by the next call.</summary>
    /// <exception cref="ExpressionException">A part of the text is no token.</exception>
    public List<Token> ParseExpressionIntoTokensList(string expression)
    {
        _tokens.Clear();
        var builder = new TokenBuilder(expression, trace);
        for (int i = 0; i < expression.Length; i++)
        {
            trace?.Write($"next char: '{expression[i]}'");
            if (builder.EndsBefore(expression[i]))
                EndToken(ref builder);
            builder.GrowOneChar(i);
            if (builder.IsComplete())
                EndToken(ref builder);
        }

        EndToken(ref builder);
        trace?.Write($"Parsed expression into '{_tokens.Count}' tokens");
        foreach (Token token in _tokens)
            trace?.Write($"'{token.Text}' - {token.Type}");
        return _tokens;
    }

    private void EndToken(ref TokenBuilder builder)
    {
        trace?.Write($"Finilize token with len: {builder.Length}");
        if (builder.Length > 0)
            _tokens.Add(builder.Finish());
    }
}
