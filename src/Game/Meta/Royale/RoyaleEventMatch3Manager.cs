using Tilewind.App.Contexts;
using Tilewind.Levels.Play;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Royale;

/// <summary>Tells the royale events that the player has joined how a level ended. They count only what was played.</summary>
public sealed class RoyaleEventMatch3Manager : IRoyaleEventMatch3Manager, IContextInitializable
{
    private IRoyaleEventManager _royaleEventManager = null!;
    private List<RoyaleEvent> _activeEvents = [];
    private bool _winRegistered;
    private bool _loseRegistered;

    public bool ShouldActivateBackground => _royaleEventManager.GetAllEvents().Any(static royale => royale.Joined);

    /// <summary>The place in a round. It can be lost before the first level of the round is won.</summary>
    public IEnumerable<LevelStake> Stakes => LaunchedEvents()
        .Where(static royale => royale.IsRoundRunning)
        .Select(static royale => new LevelStake(LevelStakeKind.RoyaleEvent, royale.CurrentStep));

    public void InitializeByContext(IContext context) => _royaleEventManager = context.Resolve<IRoyaleEventManager>();

    public void Setup(ILevel level)
    {
        _activeEvents = [.. _royaleEventManager.GetAllEvents().Where(static royale => royale.Joined)];
        _winRegistered = false;
        _loseRegistered = false;
    }

    bool ILevelCompanion.MakeScoresPenalizable() => MakeEventsPenalizable();

    public bool MakeEventsPenalizable()
    {
        bool isAnyPenalizable = false;
        foreach (RoyaleEvent royale in LaunchedEvents())
            isAnyPenalizable |= royale.CacheToPenalizableData();

        if (isAnyPenalizable)
            _royaleEventManager.SuppressStatePenalty(true);

        return isAnyPenalizable;
    }

    public void ProcessOnLevelWin()
    {
        RestorePenalizableScore();
        if (_winRegistered)
            return;

        _winRegistered = true;
        foreach (RoyaleEvent royale in LaunchedEvents().Where(static royale => royale.Joined))
            royale.WinStep();
    }

    public void ProcessOnLevelLose() => ProcessOnExit(isStartedLevelPlay: true);

    public void ProcessOnExit() => ProcessOnExit(isStartedLevelPlay: false);

    public void ProcessOnShuffleFailed() => RestorePenalizableScore();

    private void ProcessOnExit(bool isStartedLevelPlay)
    {
        RestorePenalizableScore();
        if (_loseRegistered)
            return;

        _loseRegistered = true;
        if (!isStartedLevelPlay)
            return;

        foreach (RoyaleEvent royale in LaunchedEvents())
            royale.ResetStep();
    }

    /// <summary>Restores the score that was at stake.</summary>
    private void RestorePenalizableScore()
    {
        _royaleEventManager.SuppressStatePenalty(false);
        foreach (RoyaleEvent royale in LaunchedEvents().Where(static royale => royale.Joined))
            royale.TryRestorePenalizableScore();
    }

    /// <summary>Looked up each time, because the manager may replace its events during a level.</summary>
    private IEnumerable<RoyaleEvent> LaunchedEvents() =>
        _activeEvents.Select(_royaleEventManager.GetCurrent).Where(static royale => royale.IsLaunched);
}
