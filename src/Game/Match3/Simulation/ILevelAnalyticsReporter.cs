using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Randoms;
using Tilewind.Levels;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Simulation;

/// <summary>Counts what happens in one attempt at a level, and reports it.</summary>
public interface ILevelAnalyticsReporter
{
    /// <summary>Counts a booster that was used from its button.</summary>
    void BoostUsed(string uid);

    void RegisterPowerUpCreatedDuringGame();

    void RegisterItemDestroyedOn(Tile tile);

    void RegisterFirstMove();

    /// <summary>Counts a move that brought no goal nearer.</summary>
    void RegisterWastedMove();

    /// <summary>Keeps a move for the replay, with the random state before it.</summary>
    void RegisterPlayerMove(NetRandomGenerationValues randomState, IPlayerInput playerInput);

    /// <summary>Begins an attempt; without an active event its id is empty.</summary>
    void LevelStarted(ILevel level, IConfig config, string? activeGameEventUid);

    /// <summary>Returns the recorded attempt as text.</summary>
    string GetReplayData();

    /// <summary>Reports the attempt that is over.</summary>
    /// <param name="preLevelBoosters">The boosters that the player took into the level.</param>
    /// <param name="originalAssistState">What stood for the goals at the start.</param>
    /// <param name="progressAchievedAssistState">What of it is gone.</param>
    void ReportLevelEnded(
        LevelOutcome outcome,
        ILevel level,
        int shuffleCount,
        IReadOnlyList<string> preLevelBoosters,
        AssistState originalAssistState,
        AssistState progressAchievedAssistState);

    /// <summary>Counts a purchase of more moves.</summary>
    void MovesBought(Price? price);

    void RegisterAppliedAutoBoosters(IReadOnlyList<AutoBoostInstance> boosters);

    void RegisterMovesAdded(NetRandomGenerationValues randomState, int addedMoves);

    /// <summary>Reports an action that never finishes, once per level.</summary>
    void ReportStuckEvent(ILevel? level, string text);

    void RegisterSuperDiscoBallValueUpdate(NetRandomGenerationValues randomState, float newValue);
}
