using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Wallet;
using Tilewind.Player;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Charges for the boosters that the player brings to the board, and reports them.</summary>
/// <remarks>
/// They are due at the first move. Boosters that are placed later are paid at once. An attempt that does not count refunds them.
/// </remarks>
internal sealed class PreLevelBoosters(IContext context)
{
    private const string InfiniteSuffix = "_inf";

    private readonly IBoosterManager _boosterManager = context.Resolve<IBoosterManager>();
    private readonly IButlerGiftManager _butlerGiftManager = context.Resolve<IButlerGiftManager>();
    private readonly IEventDispatcher _eventDispatcher = context.Resolve<IEventDispatcher>();
    private readonly ILevelAnalyticsReporter _levelAnalyticsReporter = context.Resolve<ILevelAnalyticsReporter>();
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly List<string> _spentAutoBoostersAtStart = [];
    private readonly List<string> _unpaidBoosters = [];
    private readonly List<string> _paidBoosters = [];

    /// <summary>The names of all boosters that were placed, for analytics.</summary>
    public List<string> NamesForReport => [.. _spentAutoBoostersAtStart.Select(NameForReport)];

    public void OnApplied(EquippedAutoBoostAppliedEvent message, string levelUid, bool isPlayed)
    {
        string boosterUid = message.Arg0;
        _spentAutoBoostersAtStart.Add(boosterUid);
        _levelAnalyticsReporter.RegisterAppliedAutoBoosters([new AutoBoostInstance(boosterUid, message.Arg1, message.Arg2)]);
        if (_butlerGiftManager.IsButlerGift(boosterUid))
            return;

        if (message.Arg3 && !_boosterManager.IsInfiniteBoosterActive(boosterUid))
        {
            if (isPlayed)
                Pay(boosterUid);
            else
                _unpaidBoosters.Add(boosterUid);
        }

        BoosterSpentEvent spent = _eventDispatcher.GetMessage<BoosterSpentEvent>();
        spent.Set(NameForReport(boosterUid), levelUid, "prelevel");
        _eventDispatcher.TriggerEvent(spent);
    }

    /// <summary>Pays what is due, and returns whether there was anything.</summary>
    public bool PayAll()
    {
        bool isAnythingDue = _unpaidBoosters.Count > 0;
        _unpaidBoosters.ForEach(Pay);
        _unpaidBoosters.Clear();
        return isAnythingDue;
    }

    /// <summary>Gives the boosters back, because the attempt does not count.</summary>
    public void Refund()
    {
        _paidBoosters.ForEach(_boosterManager.RestoreEquippedAutoBooster);
        _paidBoosters.Clear();
    }

    /// <summary>Settles an attempt that has ended.</summary>
    public void Settle(LevelOutcome outcome)
    {
        if (outcome is not (LevelOutcome.ShuffleFailed or LevelOutcome.ExitWithoutPlaying))
            PayAll();

        _paidBoosters.Clear();
        _unpaidBoosters.Clear();
        _playerManager.PlayerInventory!.UnequipAllAutoBoosters();
        _boosterManager.OnLevelEndCleanup();
        _spentAutoBoostersAtStart.Clear();
    }

    private void Pay(string boosterUid)
    {
        _boosterManager.SpendEquippedAutoBoosters(boosterUid);
        _paidBoosters.Add(boosterUid);
    }

    /// <summary>Returns the booster's name for analytics, which distinguishes unlimited boosters from consumed ones.</summary>
    private string NameForReport(string boosterUid) =>
        _boosterManager.IsInfiniteBoosterActive(boosterUid) ? boosterUid + InfiniteSuffix : boosterUid;
}
