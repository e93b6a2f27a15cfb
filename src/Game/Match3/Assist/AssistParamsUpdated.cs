using Tilewind.App.Messages;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Assist;

/// <summary>Sent with the assist parameters whenever they have been recomputed.</summary>
[PooledMessage]
public sealed class AssistParamsUpdated : IResettableEvent
{
    public AssistParams? AssistParams { get; set; }

    /// <summary>What the player has achieved so far.</summary>
    public AssistState? AssistProgressAchieved { get; set; }

    /// <summary>What there was to achieve when the level started.</summary>
    public AssistState? OriginalAssistState { get; set; }

    public void Reset()
    {
        AssistParams = null;
        AssistProgressAchieved = null;
        OriginalAssistState = null;
    }
}
