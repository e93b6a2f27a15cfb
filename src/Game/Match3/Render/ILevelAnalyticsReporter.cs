using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render;

/// <summary>What a level reports about its play.</summary>
public interface ILevelAnalyticsReporter
{
    /// <summary>The recorded moves of the level.</summary>
    string GetReplayData();

    void RegisterItemDestroyedOn(Tile tile);

    void RegisterPowerUpCreatedDuringGame();

    /// <summary>Reports an action that does not come to its end, once a level.</summary>
    void ReportStuckEvent(ILevel? level, string text);
}
