/*
 * Evaluates one condition 100,000 times per pass on a single evaluator and returns the time of one
 * evaluation. MakeEvaluator registers the two functions that the condition calls, and
 * ConditionCompilation uses it too.
 */
using Tilewind.Meta.Scripting.Expressions;

namespace Tilewind.Benchmarks.Scripting;

/// <summary>Evaluates a compiled condition with two calls, as locks and promotions do at every look.</summary>
public sealed class CachedCondition : IBenchmark
{
    private const int EvaluationCount = 100_000;
    private const string Condition = "locs:GetLevelStage('level20') > 0 && player.MaxLives >= 5";

    public string Name => "cached-condition-ns";

    public double Measure(bool isShort)
    {
        InfixExpressionEvaluator evaluator = MakeEvaluator();
        // Microseconds times 1000 are nanoseconds for the whole loop: 20,000 microseconds come to
        // 200 ns per evaluation.
        return Fastest.Microseconds(() => Evaluate(evaluator), isShort) * 1000 / EvaluationCount;
    }

    internal static InfixExpressionEvaluator MakeEvaluator()
    {
        var evaluator = new InfixExpressionEvaluator();
        // The name must match the one in the condition. 'level20' has seven characters, so the
        // left side holds and can't settle the && alone.
        evaluator.RegisterExternalFunction("locs:GetLevelStage", ExternalFunction.Of(static (string uid) => uid.Length), true);
        evaluator.RegisterExternalFunction("player.MaxLives", ExternalFunction.Of(static () => 5), true);
        return evaluator;
    }

    private static void Evaluate(InfixExpressionEvaluator evaluator)
    {
        for (int i = 0; i < EvaluationCount; i++)
            evaluator.EvaluatePredicate(Condition);
    }
}
