/*
 * Awards a sweepstakes its tickets for a level. SetupLevel looks up the level's tickets by
 * difficulty, and SubmitScore logs the gain and adds the score it is given to the active event.
 * Score changes during play and debug wins are deliberately without effect here.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.GameEvents.Sweepstakes;

/// <summary>Gives a sweepstakes the tickets of a won level, which depend on its difficulty alone.</summary>
public sealed class SweepstakesGameEventMatch3Manager(string eventUid)
    : MilestoneEventMatch3Manager<SweepstakesGameEvent>(eventUid)
{
    private IPlayerManager _playerManager = null!;

    public override GameEventGameplayType GetGameplayType() => GameEventGameplayType.Sweepstakes;

    public override void Init(IContext context)
    {
        base.Init(context);
        _playerManager = context.Resolve<IPlayerManager>();
    }

    /// <summary>
    /// Empty, so that points made during play add no tickets to the amount fixed in SetupLevel.
    /// </summary>
    public override void AddGameEventScore(int score)
    {
    }

    public override void HandleDebugWin()
    {
    }

    public override void SubmitScore(int score, bool append)
    {
        // There may be no current level; the event is then logged with null for level and
        // difficulty, and the score is still added.
        ILevel? level = _playerManager.CurrentLevel;
        string? difficulty = level?.GetDifficultyLocalizationID().ToLowerInvariant();
        Analytics.LogEvent(
            new CurrencyFlowEvent("level", level?.LevelUid, difficulty, "Earn", InventoryItems.SweepstakesEventScore, 1));
        GameEventManager.IncrementScores(ActiveGameEventUid, score);
    }

    public override void Clear()
    {
        base.Clear();
        LastCollectedScores = 0;
    }

    /// <summary>A difficulty beyond the ticket table counts as its last entry.</summary>
    protected override bool SetupLevel(ILevel level)
    {
        SweepStakesGameEventConfig settings = GameEventManager.SweepStakesGameEventConfig;
        int last = settings.TicketAmountsLength - 1;
        // An empty table gives 0 tickets. With three entries, difficulty 5 reads entry 2 and a
        // negative one reads entry 0.
        LastCollectedScores = LevelScore = last < 0 ? 0 : settings.TicketAmounts(Math.Clamp(level.Config.Difficulty, 0, last));
        return true;
    }
}
