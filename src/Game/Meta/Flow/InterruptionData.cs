using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Flow;

/// <summary>A tap on the HUD that waits for its turn in the post-level flow.</summary>
public sealed class InterruptionData
{
    /// <summary>What the tap does. Null only cuts the reward effects short.</summary>
    public Action? Action { get; set; }

    /// <summary>The stored tap is dropped if one of these modals was shown while it waited.</summary>
    public IReadOnlyList<ModalsType>? ModalsFilter { get; set; }

    /// <summary>Asked just before the stored tap runs; false drops it.</summary>
    public Func<bool>? ShouldInterruptPredicate { get; set; }
}
