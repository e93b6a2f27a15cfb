/*
 * Wraps a dictionary of assist requests keyed by kind; it keeps the caller's dictionary itself, so
 * later changes to that show up in the lookups here.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tilewind.Match3.Assist;

/// <summary>The requests to the assist, by type.</summary>
public sealed class AssistInputs(Dictionary<AssistInput, AssistInputBase> inputs)
{
    public Dictionary<AssistInput, AssistInputBase> Inputs { get; } = inputs;

    public bool Contains(AssistInput kind) => Inputs.ContainsKey(kind);

    public bool TryGetValue(AssistInput kind, [NotNullWhen(true)] out AssistInputBase? input) =>
        Inputs.TryGetValue(kind, out input);

    public override string ToString() => string.Join(",", Inputs);
}
