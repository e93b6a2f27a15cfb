using FBConfig;
using Tilewind.Config;
using Tilewind.Formats.Messages.Level;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Player;

namespace Tilewind.Match3.Model.Levels;

/// <summary>The level that is played: its board, its configuration and what the player has reached in it.</summary>
public interface ILevel
{
    /// <summary>Whether the player has lost the level with goals left that were recorded.</summary>
    bool HasAnyResultRecords { get; }

    /// <summary>What was left of the goals on average when the player lost.</summary>
    GoalState AverageResult { get; }

    /// <summary>The colours in play.</summary>
    List<TileKinds> UsedKinds { get; set; }

    GoalState Goals { get; set; }

    /// <summary>Null for a level file without cells.</summary>
    Grid? Grid { get; set; }

    int TurnsLimit { get; set; }

    /// <summary>Goals whose targets are counted on the board.</summary>
    GoalType OptionalGoalsEnabled { get; set; }

    /// <summary>The fingerprint of the level file.</summary>
    UInt128 AssetHash { get; }

    /// <summary>The version of the configuration row.</summary>
    string VersionHash { get; }

    /// <summary>The level's row of the table of levels.</summary>
    ProgressionLevelConfig Config { get; }

    string LevelName { get; }

    /// <summary>The share of attempts that should be won at the first stage, in percent.</summary>
    int TargetWinRate { get; }

    /// <summary>The same at the second stage.</summary>
    int TargetWinRateT2 { get; }

    /// <summary>The same from the third stage on.</summary>
    int TargetWinRateT3 { get; }

    /// <summary>How many stages the player has won.</summary>
    int Stage { get; }

    /// <summary>Wins after all stages were won.</summary>
    int GrindReplays { get; }

    /// <summary>What the level gives, by the name of the thing.</summary>
    Dictionary<string, int> RewardsDictionary { get; }

    LitterSkin LitterSkin { get; set; }

    StickerSkin StickerSkin { get; set; }

    /// <summary>The settings by which the game helps in this level; empty for the usual ones.</summary>
    string AssistSystemUid { get; set; }

    AnimalSkin AnimalSkin { get; }

    string LevelUid { get; }

    /// <summary>Losses in a row.</summary>
    int LossStreak { get; }

    bool DoesUseTileKind(TileKinds kind);

    /// <summary>The folder and name of the level file.</summary>
    string GetLevelFullName();

    /// <summary>Takes over what the configuration and the player's progress say about the level.</summary>
    /// <param name="allowAutoFixGoals">Whether goals are lowered that nothing on the board could fulfil.</param>
    void SetupRemoteData(LevelRemoteData remoteData, SpawnerSettings[]? globalSpawners, bool allowAutoFixGoals);

    /// <summary>The currency that a win earns; empty once all stages were won.</summary>
    string GetStageCurrency();

    void WinLevel(ILocationManager locationManager);

    void LoseLevel(IConfig config);

    void ExitWithoutPlaying();

    void IncrementNumPlayed();

    void DecrementNumPlayed();

    /// <summary>Attempts at the present stage.</summary>
    int GetNumPlayed();

    /// <summary>The level's number in reports.</summary>
    int GetNum(IConfig config);

    /// <summary>The text that names how hard the level is.</summary>
    string GetDifficultyLocalizationID();

    void IncreaseWinRate(int amount);
}
