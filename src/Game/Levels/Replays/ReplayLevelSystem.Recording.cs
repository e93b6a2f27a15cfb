/*
 * Gathers what happens in a level while it is played. RegisterStartLevel must come first: it
 * clears the earlier attempt, fills the header values and opens the funnel. Moves, super boosts,
 * added moves and disco ball values then become records that pass through Add, which puts the
 * whole replay text into the funnel again. Automatic boosters are kept apart from the records,
 * under the index of the record before them. RegisterLevelEnded closes the funnel.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Randoms;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics.Funnels;

namespace Tilewind.Levels.Replays;

public sealed partial class ReplayLevelSystem
{
    /// <summary>Has a record take the present time.</summary>
    private const float Now = -1;

    /// <summary>
    /// Names that are missing here are logged and not recorded. The line boosters stand here in one
    /// direction only; Turn picks the column form.
    /// </summary>
    private static IReadOnlyDictionary<string, AutoBoosterType> AutoBoostersMapping { get; } =
        new Dictionary<string, AutoBoosterType>
        {
            [InventoryBoosters.LineCrushBooster] = AutoBoosterType.LineBreaker,
            [InventoryBoosters.BombBooster] = AutoBoosterType.Bomb,
            [InventoryBoosters.LightningStrikeBooster] = AutoBoosterType.ColorBomb,
            [InventoryBoosters.PropellerBooster] = AutoBoosterType.Propeller,
            [InventoryBoosters.PropellerBoosterButler] = AutoBoosterType.PropellerButler,
            [InventoryBoosters.BombBoosterButler] = AutoBoosterType.BombButler,
            [InventoryBoosters.ColorBombBoosterButler] = AutoBoosterType.ColorBombButler,
            [InventoryBoosters.LineBreakerBoosterButler] = AutoBoosterType.LineBreakerButler,
        };

    /// <summary>Begins anew for a level that starts.</summary>
    public void RegisterStartLevel(
        ILevel level,
        IConfig config,
        string? activeGameEventUid,
        IPlayerManager playerManager,
        GameController gameController)
    {
        RandomSeed = RandomSystem.Seed;
        ConfigHash = config.GetHash<ProgressionLevelConfig>() ?? "";
        LevelHash = level.AssetHash;
        LevelUId = level.LevelUid;
        LevelStage = level.Stage;
        GameEvent = activeGameEventUid ?? "";
        AutoBoosters.Clear();
        // Both collections must be emptied before the text is built below, or the new funnel would
        // begin with the steps of the last attempt.
        Records.Clear();
        GetOnAimToWinSkillModifier = playerManager.GetOnAimToWinSkillModifier();
        GetOnAimToLoseSkillModifier = playerManager.GetOnAimToLoseSkillModifier();
        AimAtWinningLevel = AssistParams.AimAtWinningLevel;
        InitialSuperDiscoBall = gameController.Settings.SuperDiscoBall;
        AssistSystemUid = level.AssistSystemUid;
        _hasFunnel = true;
        StartLevelUtc = GameLoop.Current.Clock.GetUtcNow().UtcDateTime;
        // Comes last, because the text is made from the properties set above.
        FunnelTracker.StartFunnel(Funnel.Match3Level, GetReplayDataAsString());
    }

    public void RegisterPlayerMove(NetRandomGenerationValues randomState, IPlayerInput? playerInput)
    {
        // The board may have been dealt anew between the start of the level and the first move.
        if (Records.Count == 0)
            RandomSeed = RandomSystem.Seed;

        // The static type of the third argument picks the constructor. An input without a case,
        // null included, gives no record and is logged below.
        Record? record = playerInput switch
        {
            PlayerInputSingleTap tap => new Record(randomState, PlayerAction.SingleTap, tap.TargetCoords, Now),
            PlayerInputDoubleTap tap => new Record(randomState, PlayerAction.DoubleTap, tap.TargetCoords, Now),
            PlayerInputSwap { CoordsPair: var pair } =>
                new Record(randomState, PlayerAction.Swap, pair.FirstCoords, pair.SecondCoords, Now),
            PlayerInputItemShovel item => new Record(randomState, PlayerAction.Booster, item.TargetCoord, Now),
            PlayerInputItemVerticalBooster item =>
                new Record(randomState, PlayerAction.VerticalBooster, item.TargetCoord, Now),
            PlayerInputItemHorizontalBooster item =>
                new Record(randomState, PlayerAction.HorizontalBooster, item.TargetCoord, Now),
            _ => null,
        };

        if (record is null)
            QzvDebug.LogErrorFormat(LogCat.Match3, "Unsupported player input type: {0}", playerInput);
        else
            Add(record);
    }

    public void RegisterSuperBoostActivated(NetRandomGenerationValues randomState, Coords hitPosition) =>
        Add(new Record(randomState, PlayerAction.SuperBoost, hitPosition, Now));

    public void RegisterMovesAdded(NetRandomGenerationValues randomState, int addedMoves) =>
        Add(new Record(randomState, PlayerAction.AddedMoves, addedMoves, Now));

    public void RegisterSuperDiscoBallValueUpdate(NetRandomGenerationValues randomState, float newValue) =>
        Add(new Record(randomState, PlayerAction.SuperDiscoBall, newValue, Now));

    /// <summary>
    /// Stores the boosters placed since the last record. It does not touch the funnel itself; they
    /// go out with the text of the next record.
    /// </summary>
    public void RegisterAppliedAutoBoosters(IEnumerable<AutoBoostInstance> boosters)
    {
        List<AutoBooster> applied = [];
        foreach (AutoBoostInstance booster in boosters)
        {
            // Ends the loop, so later boosters are not looked at, while those already gathered are
            // still stored. A null cell is not equal to OutOfGrid and passes on.
            if (booster.CellPos == Coords.OutOfGrid)
            {
                QzvDebug.LogError(LogCat.Match3, $"Applied Booster {booster.Name} is out of grid");
                break;
            }

            if (AutoBoostersMapping.TryGetValue(booster.Name, out AutoBoosterType type))
            {
                // A booster without a cell is stored as OutOfGrid.
                applied.Add(new AutoBooster(Turn(type, booster.ExtraInfo), booster.CellPos ?? Coords.OutOfGrid));
                continue;
            }

            QzvDebug.LogErrorFormat(
                LogCat.Match3,
                "ReplaySystem: cannot register applied auto booster: {0} at {1}",
                booster.Name,
                booster.CellPos);
        }

        // Leaves no empty group in the dictionary.
        if (applied.Count == 0)
            return;

        // The index of the latest record. After three records the key is 2. Before any record and
        // after the first one it is 0 in both cases, so these boosters share a group and are
        // appended in order.
        int key = Math.Max(Records.Count - 1, 0);
        if (AutoBoosters.TryGetValue(key, out List<AutoBooster>? earlier))
            earlier.AddRange(applied);
        else
            AutoBoosters[key] = applied;
    }

    public void RegisterLevelEnded()
    {
        if (_hasFunnel)
            FunnelTracker.EndFunnel(Funnel.Match3Level);
    }

    /// <summary>
    /// The name of a booster does not tell its direction, so a vertical line turns the two line
    /// types into their column types. Any other direction, or none, leaves the type as it is.
    /// </summary>
    private static AutoBoosterType Turn(AutoBoosterType type, SimplifiedDirections? line) => (type, line) switch
    {
        (AutoBoosterType.LineBreaker, SimplifiedDirections.Vertical) => AutoBoosterType.ColumnBreaker,
        (AutoBoosterType.LineBreakerButler, SimplifiedDirections.Vertical) => AutoBoosterType.ColumnBreakerButler,
        _ => type,
    };

    private void Add(Record record)
    {
        Records.Add(record);
        // The text is built anew from all records each time, so the funnel holds a complete replay
        // even if the level is never ended.
        if (_hasFunnel)
            FunnelTracker.ReplaceFunnel(Funnel.Match3Level, GetReplayDataAsString());
    }
}
