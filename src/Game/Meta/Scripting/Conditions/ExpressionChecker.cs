using Tilewind.Meta.Scripting.Expressions;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>Compiles expressions against the game's names without a game, and never runs them.</summary>
public sealed class ExpressionChecker
{
    private readonly InfixExpressionEvaluator _evaluator = new();

    public ExpressionChecker() => Vocabulary.Register(_evaluator, objects: null, utils: null, levels: null);

    /// <summary>
    /// Returns why a condition, or with <paramref name="isNumber"/> a formula, does not compile; null when it does.
    /// </summary>
    public string? FindError(string expression, bool isNumber = false)
    {
        try
        {
            _ = isNumber ? (Delegate)_evaluator.CompileFloatExpression(expression) : _evaluator.CompilePredicate(expression);
            return null;
        }
        catch (ExpressionException failure)
        {
            return failure.Message;
        }
    }
}
