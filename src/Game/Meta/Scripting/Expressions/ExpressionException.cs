namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>An expression cannot be compiled, or one of its calls cannot be made.</summary>
public sealed class ExpressionException(string message) : Exception(message);
