using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Levels.Play;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.Map;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Store;
using Tilewind.Meta.Tutorials;

namespace Tilewind.Player;

/// <summary>Saves after progress: at once after a payment, a reward or a change of league, and else soon.</summary>
public sealed class PlayerSaveGameMonitor : IContextInitializable, IContextReleasable
{
    private IPlayerManager _playerManager = null!;
    private IEventDispatcher _dispatcher = null!;

    /// <summary>Has no effect, because the monitor listens to messages and not to transactions.</summary>
    public bool IgnoreVisualTransactions => true;

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _dispatcher = context.Resolve<IEventDispatcher>();
        Listen<QuestCompletedEvent>(OnProgress);
        Listen<UnlockedNewSetOfLevels>(OnProgress);
        Listen<LevelPlayStateChanged>(OnProgress);

        // A win is booked before its closing cascade, which counts for daily tasks.
        Listen<LevelEndedEvent>(OnProgress);
        Listen<TutorialForceSaveEvent>(OnMustSave);
        Listen<IapPurchasedEvent>(OnPurchase);
        Listen<LeaderboardMadeDirty>(OnMustSave);
        Listen<LeagueChangeDone>(OnMustSave);
        Listen<GameEventRewardCollected>(OnMustSave);
    }

    public void ReleaseByContext(IContext context) => _dispatcher.Unsubscribe(this);

    private void Listen<TEvent>(Action<TEvent> listener)
        where TEvent : class, IEvent
    {
        _dispatcher.RemoveListener(listener);
        _dispatcher.AddListener(listener);
    }

    private void OnPurchase(IapPurchasedEvent message)
    {
        if (message.Arg0 is { Product: not null, Success: true })
            _playerManager.MarkDirty(force: true);
    }

    private void OnProgress(IEvent message) => _playerManager.MarkDirty(force: false);

    private void OnMustSave(IEvent message) => _playerManager.MarkDirty(force: true);
}
