using Tilewind.App.Messages;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Assist;

/// <summary>Sent with the assist parameters whenever they have been recomputed.</summary>
[PooledMessage]
public sealed class AssistParamsUpdated : IResettableEvent
{
    public AssistParams? AssistParams { get; set; }

    /// <summary>The player's progress towards the goals.</summary>
    public AssistState? AssistProgressAchieved { get; set; }

    /// <summary>The goals as they were at the start of the level.</summary>
    public AssistState? OriginalAssistState { get; set; }

    public void Reset()
    {
        AssistParams = null;
        AssistProgressAchieved = null;
        OriginalAssistState = null;
    }
}
