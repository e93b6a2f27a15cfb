/*
 * Raises a badge from 0 to 1 when a rank message for its own leaderboard arrives. Init subscribes
 * to the message and DeInit unsubscribes. In between, OnRankChanged filters out messages for other
 * leaderboards and those that come while the badge already shows.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Social;

namespace Tilewind.Services.Notifiers;

/// <summary>Shows 1 when the player's rank in one leaderboard has changed, once the social features are unlocked.</summary>
public sealed class LeaderboardNotifier(LeaderboardNotifier.NotifierType type) : BaseNotifier
{
    private readonly NotifierType _currentType = type;
    private IEventDispatcher? _dispatcher;
    private ISocialManager? _socialManager;
    private bool _isSocialLocked = true;

    /// <summary>
    /// GameNotificationManager makes a notifier for each value. A new value gets one too, but
    /// counts in a sum only after RegisterLeaderboards includes it.
    /// </summary>
    public enum NotifierType
    {
        TeamsWorld = 0,
        TeamsCountry = 1,
        PlayersWorld = 2,
        PlayersCountry = 3,
        PlayersWeekly = 4,
    }

    /// <summary>Whether teams are locked. Once unlocked, the result is cached.</summary>
    private bool IsSocialLocked => _isSocialLocked = _isSocialLocked && _socialManager?.IsSocialUnlocked != true;

    public void Init(IContext context)
    {
        _dispatcher = context.Resolve<IEventDispatcher>();
        _socialManager = context.Resolve<ISocialManager>();
        // Removing first leaves a single listener when Init is called again.
        _dispatcher.RemoveListener<LeaderboardRankChangedEvent>(OnRankChanged);
        _dispatcher.AddListener<LeaderboardRankChangedEvent>(OnRankChanged);
    }

    public override void DeInit() => _dispatcher?.RemoveListener<LeaderboardRankChangedEvent>(OnRankChanged);

    private void OnRankChanged(LeaderboardRankChangedEvent message)
    {
        // A message that comes while social features are locked is dropped, not kept for the
        // unlock. After a reset, the next message raises the badge again.
        if (!IsSocialLocked && message.Arg0 == _currentType && GetStatus() < 1)
            IncrementNotifier();
    }
}
