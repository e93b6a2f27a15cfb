using FBConfig;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Social;
using Tilewind.Player;

namespace Tilewind.Meta.GameEvents;

/// <summary>Provides the data that a timed event needs from its manager.</summary>
public interface IGlobalGameEventDataProvider : ISchedulableDataProvider
{
    /// <summary>In debug mode launched events open by themselves at every opportunity.</summary>
    bool IsInDebugMode { get; }

    /// <summary>The proxy of the current player, who changes when a server copy replaces the save.</summary>
    GameEventStateProxy GameEventStateProxy { get; }

    Profile OwnProfile { get; }

    ISocialManager SocialManager { get; }

    GameEventMetaConfig GetMetaConfig();

    /// <inheritdoc cref="IGameEventManager.GetLastScoreShown"/>
    int GetLastScoreShown(string eventUid);

    /// <inheritdoc cref="IGameEventManager.GetOverrideGameEvent"/>
    string GetOverrideGameEvent();
}
