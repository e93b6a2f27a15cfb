using FBConfig;
using Tilewind.Config;
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Player;

namespace Tilewind.Match3.Model.Levels;

/// <summary>The level being played: its board, its configuration and the player's progress in it.</summary>
public interface ILevel
{
    /// <summary>Whether the player has lost the level with goals left that were recorded.</summary>
    bool HasAnyResultRecords { get; }

    /// <summary>The average remaining goals of the player's lost attempts.</summary>
    GoalState AverageResult { get; }

    /// <summary>The colours in play.</summary>
    List<TileKinds> UsedKinds { get; set; }

    GoalState Goals { get; set; }

    /// <summary>The board; null for a level file without cells.</summary>
    Grid? Grid { get; set; }

    int TurnsLimit { get; set; }

    /// <summary>Goals whose targets are counted on the board.</summary>
    GoalType OptionalGoalsEnabled { get; set; }

    /// <summary>The hash of the level file.</summary>
    /// <remarks>Not a <see cref="UInt128"/>, because the precompiler leaves out all code that uses one.</remarks>
    Guid AssetHash { get; }

    /// <summary>The version of the configuration row.</summary>
    string VersionHash { get; }

    /// <summary>The level's row of the table of levels.</summary>
    ProgressionLevelConfig Config { get; }

    string LevelName { get; }

    /// <summary>The share of attempts that should be won at the first stage, in percent.</summary>
    int TargetWinRate { get; }

    /// <summary>The target win rate at the second stage, in percent.</summary>
    int TargetWinRateT2 { get; }

    /// <summary>The target win rate from the third stage on, in percent.</summary>
    int TargetWinRateT3 { get; }

    /// <summary>How many stages the player has won.</summary>
    int Stage { get; }

    /// <summary>Wins after all stages were won.</summary>
    int GrindReplays { get; }

    /// <summary>The level's rewards, by item uid.</summary>
    Dictionary<string, int> RewardsDictionary { get; }

    LitterSkin LitterSkin { get; set; }

    StickerSkin StickerSkin { get; set; }

    /// <summary>The uid of the level's assist settings; empty for the default ones.</summary>
    string AssistSystemUid { get; set; }

    AnimalSkin AnimalSkin { get; }

    string LevelUid { get; }

    /// <summary>Losses in a row.</summary>
    int LossStreak { get; }

    bool DoesUseTileKind(TileKinds kind);

    /// <summary>The folder and name of the level file.</summary>
    string GetLevelFullName();

    /// <summary>Applies the level's configuration and the player's progress to it.</summary>
    /// <param name="allowAutoFixGoals">Whether goals are lowered that nothing on the board could fulfil.</param>
    void SetupRemoteData(LevelRemoteData remoteData, SpawnerSettings[]? globalSpawners, bool allowAutoFixGoals);

    /// <summary>Books the coming results in another saved state of this level, which replaces that of the remote data.</summary>
    void SetState(LevelState state);

    /// <summary>The currency that a win earns; empty once all stages were won.</summary>
    string GetStageCurrency();

    void WinLevel(ILocationManager locationManager);

    void LoseLevel(IConfig config);

    void ExitWithoutPlaying();

    void IncrementNumPlayed();

    void DecrementNumPlayed();

    /// <summary>Attempts at the present stage.</summary>
    int GetNumPlayed();

    /// <summary>Returns the level's number for analytics.</summary>
    int GetNum(IConfig config);

    /// <summary>Returns the id of the text that names the level's difficulty.</summary>
    string GetDifficultyLocalizationID();

    void IncreaseWinRate(int amount);
}
