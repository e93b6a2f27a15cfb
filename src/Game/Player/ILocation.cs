using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

/// <summary>A sequence of levels on the map, with the player's progress in it.</summary>
public interface ILocation
{
    string Uid { get; }

    /// <summary>Name of the flag's picture.</summary>
    string Flag { get; }

    string LocalizedName { get; }

    bool IsCompleted { get; }

    int TotalLevelNumber { get; }

    /// <summary>Records a stage that the player has won; the next level opens with the first one.</summary>
    void SetLevelStateStage(LevelState levelState, int stage, bool force);

    IEnumerable<T> GetStates<T>();

    IEnumerable<LevelState> GetLevelStates();

    void InitStateOfLocation();

    LevelState? GetLevelState(string levelUid);

    /// <summary>The level to play next; empty when all are won.</summary>
    string GetLastUnlockedLevel();

    string GetHighestPassedLevelUid();

    int IncWins();

    int IncLoses();

    /// <summary>Returns the fraction of levels that were won beyond the stage, from 0 to 1.</summary>
    float GetStageProgress(int stage);

    float GetStageProgress(int stage, out int progress, out int total);

    void SetLastLevelPlayed(string levelUid);

    string GetFallbackLevelUid();
}
