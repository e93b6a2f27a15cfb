using FBConfig;

namespace Tilewind.Ui.Transitions;

/// <summary>The configuration of the transition to a screen.</summary>
public sealed class TransitionData(string screenUid, string uid, string? prefabs)
{
    public TransitionData(ScreenConfig config)
        : this(config.Uid, config.Transition ?? "", config.TransitionPrefab)
    {
    }

    public string ScreenUid { get; } = screenUid;

    /// <summary>The kind of the transition.</summary>
    public string Uid { get; } = uid;

    /// <summary>The names of the templates that it shows.</summary>
    public string[]? Prefabs { get; } = prefabs?.Split(',');
}
