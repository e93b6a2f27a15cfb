using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Flow;

/// <summary>What shall happen in place of the rest of a flow.</summary>
public sealed class InterruptionData
{
    public Action? Action { get; set; }

    /// <summary>Modals that may stay open.</summary>
    public IReadOnlyList<ModalsType>? ModalsFilter { get; set; }

    public Func<bool>? ShouldInterruptPredicate { get; set; }
}
