using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>Evaluates the conditions and formulas of configuration tables. Each distinct text is compiled once.</summary>
/// <remarks>
/// A compiled expression keeps the functions that were registered when it was compiled. A text that does not compile is not
/// cached and throws an <see cref="ExpressionException"/>. A registered function may itself evaluate expressions.
/// </remarks>
public sealed class InfixExpressionEvaluator
{
    private static readonly Func<float> s_zero = static () => 0;

    private readonly FunctionRegistry _functions = new();
    private readonly Dictionary<string, Func<bool>> _compiledBoolExpressions = [];
    private readonly Dictionary<string, Func<float>> _compiledFloatExpressions = [];
    private readonly ExpressionCompiler _compiler;

    /// <param name="verboseLogs">Logs every step of tokenizing and compiling.</param>
    public InfixExpressionEvaluator(bool verboseLogs = false) =>
        _compiler = new ExpressionCompiler(_functions, verboseLogs ? new ExpressionTrace() : null);

    /// <summary>The empty text is false.</summary>
    public bool EvaluatePredicate(string expression) => CompilePredicate(expression)();

    /// <summary>The empty text is 0.</summary>
    public float EvaluateFloatExpression(string expression) => CompileFloatExpression(expression)();

    /// <summary>Returns the cached computation of a condition, without running it.</summary>
    public Func<bool> CompilePredicate(string expression)
    {
        if (_compiledBoolExpressions.TryGetValue(expression, out Func<bool>? compiled))
            return compiled;

        return _compiledBoolExpressions[expression] =
            expression.Length == 0 ? Operations.False : Operations.ToPredicate(_compiler.EvaluateExpressionIntoValue(expression));
    }

    /// <summary>Returns the cached computation of a formula, without running it.</summary>
    public Func<float> CompileFloatExpression(string expression)
    {
        if (_compiledFloatExpressions.TryGetValue(expression, out Func<float>? compiled))
            return compiled;

        return _compiledFloatExpressions[expression] =
            expression.Length == 0 ? s_zero : Operations.ToNumber(_compiler.EvaluateExpressionIntoValue(expression));
    }

    /// <summary>Publishes the members of an object under a prefix.</summary>
    public void RegisterObject<T>(string? identifierPrefix, T instance, PublishedMembers<T> members, bool logErrorOnOverride)
    {
        if (string.IsNullOrEmpty(identifierPrefix))
        {
            QzvDebug.LogError(LogCat.Lua, "Identifier can't be empty for registered instance.");
            return;
        }

        foreach ((string identifier, ExternalFunction function) in members.Bind(identifierPrefix, instance))
            RegisterExternalFunction(identifier, function, logErrorOnOverride);
    }

    /// <summary>Adds a function as an overload of the identifier, or in the place of the one with the same signature.</summary>
    public void RegisterExternalFunction(string identifier, ExternalFunction func, bool logErrorOnOverride) =>
        _functions.Register(identifier, func, logErrorOnOverride);

    public void ClearCachedExpressions()
    {
        _compiledBoolExpressions.Clear();
        _compiledFloatExpressions.Clear();
    }

    /// <summary>Forgets the compiled expressions and all registrations.</summary>
    public void Clear()
    {
        ClearCachedExpressions();
        _functions.Clear();
    }
}
