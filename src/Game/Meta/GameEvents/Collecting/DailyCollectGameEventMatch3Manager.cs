/*
 * Runs a collection event through one level. The base's Setup calls SetupLevel, whose result
 * decides whether Event stays available. Collected items then add to LevelScore, and a win submits
 * that score times the streak multiplier through SubmitScore before Clear resets the counts. Init
 * must come first, because SetupLevel reads the config and the tile resources that it resolves.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Meta.GameEvents.Collecting;

/// <summary>
/// Counts the tiles or power-ups that a level collects for a collection event, and hands them over after a win.
/// </summary>
public sealed class DailyCollectGameEventMatch3Manager(string eventUid)
    : MilestoneEventMatch3Manager<CollectionGameEvent>(eventUid), IMilestoneEventMatch3Manager
{
    private IConfig _config = null!;
    private TilesResources _tilesResources = null!;

    /// <summary>The score that the level is expected to bring, which a debug win counts.</summary>
    private int _initialLabelsCount;

    public MilestoneTarget MilestoneTarget { get; private set; }

    /// <summary>False in a level that has no labels, or lacks the colour that is wanted.</summary>
    public bool IsPossibleToCollectGameEventScores { get; private set; }

    public override GameEventGameplayType GetGameplayType() => GameEventGameplayType.Collection;

    public override void Init(IContext context)
    {
        base.Init(context);
        _tilesResources = context.Resolve<TilesResources>();
        _config = context.Resolve<IConfig>();
    }

    public override void AddGameEventScore(int score)
    {
        // Event is null while the level does not count, so gains are dropped then.
        if (Event is not null)
            LevelScore += score;
    }

    public override void SubmitScore(int score, bool append)
    {
        // Appending 5 to an earlier 20 leaves 25 here, while a plain submit starts again from the
        // new score.
        LastCollectedScores = score + (append ? LastCollectedScores : 0);
        if (append)
            Event?.AddScore(score, append: true);
        else
            GameEventManager.IncrementScores(ActiveGameEventUid, score);
    }

    /// <summary>
    /// Replaces what was counted so far. CollectedScores still applies the multiplier to it.
    /// </summary>
    public override void HandleDebugWin() => LevelScore = _initialLabelsCount;

    public override void Clear()
    {
        base.Clear();
        _initialLabelsCount = 0;
    }

    protected override bool SetupLevel(ILevel level)
    {
        MilestoneTarget target = Event?.GetCurrentMilestoneTarget() ?? MilestoneTarget.None;
        // Only a colour depends on the tiles of the level, so a power-up target passes the last
        // check anywhere.
        IsPossibleToCollectGameEventScores = Event is not null
            && GameEventManager.CanLabelsBeGatheredAtLevel(level.LevelUid)
            && (!target.IsGoalColorTile() || level.DoesUseTileKind(target.ToTileKind()));

        float spawnChance = _config.TryGetDefaultFromDictionary<GameEventMetaConfig>().BaseSpawnChance;
        if (spawnChance <= 0)
        {
            QzvDebug.LogError(LogCat.Match3, $"Base spawn chance is {spawnChance}");
            return true;
        }

        if (!IsPossibleToCollectGameEventScores)
            return false;

        // A level without data counts as 0. The uid is not empty here, because the check above
        // needs an event.
        _initialLabelsCount = GameEventManager.GetMatch3DataFor(level.LevelUid)
            ?.FirstOrDefault(counter => counter.EventUid == ActiveGameEventUid).Count ?? 0;
        MilestoneTarget = target;
        _tilesResources.AddMilestoneTargetToReskinMap(ActiveGameEventUid, target);
        return true;
    }
}
