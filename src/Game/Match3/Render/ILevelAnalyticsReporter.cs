using Tilewind.Core.Randoms;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Render;

/// <summary>What a level reports about its play.</summary>
public interface ILevelAnalyticsReporter
{
    /// <summary>The recorded moves of the level.</summary>
    string GetReplayData();

    /// <summary>Keeps a move for the replay, with the random state before it.</summary>
    void RegisterPlayerMove(NetRandomGenerationValues randomState, IPlayerInput playerInput);

    void RegisterFirstMove();

    /// <summary>A move brought no goal nearer.</summary>
    void RegisterWastedMove();

    void RegisterItemDestroyedOn(Tile tile);

    void RegisterPowerUpCreatedDuringGame();

    /// <summary>Counts a booster that was used from its button.</summary>
    void BoostUsed(string uid);

    /// <summary>Reports an action that does not come to its end, once a level.</summary>
    void ReportStuckEvent(ILevel? level, string text);
}
