using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Scripting.Expressions;
using Tilewind.Player;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>Evaluates the conditions and formulas of the configuration. Despite its name it runs no script engine.</summary>
/// <remarks>
/// No evaluation throws: a failure is logged with its expression and reads as false or 0. Names are known from
/// <see cref="RegisterManagers"/> on; after <see cref="Restart"/> every evaluation fails until they are registered again.
/// </remarks>
public sealed class LuaManager() : IContextReleasable
{
    private InfixExpressionEvaluator? _evaluator = new();
    private UtilsClass? _utils;
    private Match3Predicates? _match3Predicates;

    public LuaManager(NamedObjects objects)
        : this() =>
        RegisterManagers(objects);

    private InfixExpressionEvaluator Evaluator =>
        _evaluator ?? throw new InvalidOperationException("Expressions cannot be evaluated while the game restarts");

    /// <summary>
    /// Starts over with these objects: compiled expressions are forgotten, and the session's counts begin at 0.
    /// </summary>
    public void RegisterManagers(NamedObjects objects)
    {
        Unsubscribe();
        _utils = new UtilsClass(objects.Player, objects.EventDispatcher);
        _match3Predicates = new Match3Predicates(objects.EventDispatcher);
        _evaluator = new InfixExpressionEvaluator();
        Vocabulary.Register(_evaluator, objects, _utils, _match3Predicates);
    }

    /// <summary>Points "player" at another object. Expressions that are already compiled keep the old one.</summary>
    public void SetPlayer(IPlayer player) =>
        Evaluator.RegisterObject("player", player, PlayerVocabulary.Player, logErrorOnOverride: false);

    /// <summary>Makes the name "quests" known, which it otherwise is not.</summary>
    public void SetQuestManager(QuestManager quest) =>
        Evaluator.RegisterObject("quests", quest, FeatureVocabulary.Quests, logErrorOnOverride: false);

    public bool CachedEvaluateExpression(string? expression) => EvaluatePredicate(expression, "#EVAL0#Cached: Exception: ");

    /// <summary>The parameters are not read.</summary>
    public bool CachedEvaluateExpression(string? expression, ILuaExpressionParams? luaParams) =>
        EvaluatePredicate(expression, "#EVAL0#CachedWParams: Exception: ");

    /// <summary>The variables are not read.</summary>
    public bool EvaluateExpression(string? expression, IReadOnlyDictionary<string, object>? variables) =>
        EvaluatePredicate(expression, "#EVAL0#NonCached: Exception: ");

    /// <summary>The variables are not read.</summary>
    public bool EvaluateExpressionTest(string? expression, IReadOnlyDictionary<string, object>? variables) =>
        EvaluatePredicate(expression, "#EVAL0#EvalTest: Exception: ");

    /// <summary>Runs an expression for the calls that it makes.</summary>
    public void Evaluate(string? expression)
    {
        if (TryEvaluate(expression, out _) is { } failure)
            LogError($"#EVAL0#Void: exception on eval expression '{expression}': {failure.Message}\n\n{failure.StackTrace}");
    }

    public float EvaluateFloat(string? expression)
    {
        try
        {
            ArgumentNullException.ThrowIfNull(expression);
            return Evaluator.EvaluateFloatExpression(expression);
        }
        catch (Exception failure)
        {
            LogFailure("#EVAL0#Float: Exception: ", expression, failure);
            return 0;
        }
    }

    /// <summary>Runs a condition and returns why it failed, or null when it did not. Nothing is logged.</summary>
    public Exception? FindFailure(string? expression) => TryEvaluate(expression, out _);

    public void Restart()
    {
        Unsubscribe();
        _evaluator?.Clear();
        _evaluator = null;
    }

    public void ReleaseByContext(IContext context) => Restart();

    private static void LogError(string message) => QzvDebug.LogError(LogCat.Lua, message);

    private static void LogFailure(string prefix, string? expression, Exception failure) =>
        LogError($"{prefix}{failure.Message}\nexpr={expression}\n{failure.StackTrace}");

    private bool EvaluatePredicate(string? expression, string logPrefix)
    {
        if (TryEvaluate(expression, out bool holds) is { } failure)
            LogFailure(logPrefix, expression, failure);
        return holds;
    }

    private Exception? TryEvaluate(string? expression, out bool holds)
    {
        try
        {
            ArgumentNullException.ThrowIfNull(expression);
            holds = Evaluator.EvaluatePredicate(expression);
            return null;
        }
        catch (Exception failure)
        {
            holds = false;
            return failure;
        }
    }

    private void Unsubscribe()
    {
        _utils?.Unsubscribe();
        _utils = null;
        _match3Predicates?.Unsubscribe();
        _match3Predicates = null;
    }
}
