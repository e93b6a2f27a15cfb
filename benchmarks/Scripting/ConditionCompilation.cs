/*
 * Compiles 500 condition texts in each pass and returns the time for all of them, not for one. The
 * texts are built once in a static field, and each differs in its level and its number.
 */
using Tilewind.Meta.Scripting.Expressions;

namespace Tilewind.Benchmarks.Scripting;

/// <summary>Compiles 500 different conditions with two calls each.</summary>
public sealed class ConditionCompilation : IBenchmark
{
    private static readonly string[] s_conditions =
        [.. Enumerable.Range(0, 500).Select(static i => $"locs:GetLevelStage('level{i}') > 0 && player.MaxLives >= {i}")];

    public string Name => "compile-500-conditions-ms";

    public double Measure(bool isShort) => Fastest.Microseconds(Compile, isShort) / 1000;

    private static void Compile()
    {
        // Made anew in each pass, so that none works with the evaluator of the pass before.
        InfixExpressionEvaluator evaluator = CachedCondition.MakeEvaluator();
        foreach (string condition in s_conditions)
            evaluator.CompilePredicate(condition);
    }
}
