namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>The result of a call that returns nothing, so that every computation is a <see cref="Func{TResult}"/>.</summary>
internal readonly struct NoValue;
