namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>A finished token. The text of a text literal is without its quotes.</summary>
internal readonly record struct Token(TokenType Type, string Text);
