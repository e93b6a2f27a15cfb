using MessagePack;
using Tilewind.Player;

namespace Tilewind.Levels;

/// <summary>Records the level that the player left last, and which of its results the map has shown since.</summary>
[MessagePackFormatter(typeof(LastLevelPlayedDataFormatter))]
public sealed class LastLevelPlayedData
{
    internal bool _fillingAnimationPlayed;
    internal bool _newStageAnimationPlayed;
    internal bool _fireworkAnimationPlayed;
    internal bool _currencyDropAnimationPlayed;
    internal bool _narrativeShown;
    internal bool _wasUsed;

    private static readonly ProcessValue<bool> s_isFirstCheck = new(true);

    /// <summary>The level whose progress is shown.</summary>
    public string? AnimationsBaseLevelUid { get; set; } = "";

    /// <summary>The level on whose marker the rest is shown.</summary>
    public string? LastPlayedMarkerUid { get; set; }

    public int LevelStage { get; set; }

    /// <summary>Whether the level has reached its next stage.</summary>
    public bool ProgressUpdate { get; set; }

    public LevelOutcome LevelOutcome { get; set; }

    /// <summary>The level's location; empty for the main progression.</summary>
    public string? Location { get; set; } = "";

    public string? LevelUid { get; set; }

    public float LevelNum { get; set; }

    /// <summary>The scene of the story in which the level was played.</summary>
    public string? LastScenePlayed { get; set; }

    public bool Win => LevelOutcome == LevelOutcome.Win;

    public bool Lose => LevelOutcome is not (LevelOutcome.Win or LevelOutcome.ExitWithoutPlaying);

    public bool ShouldShowLevelsProgression => Win && ProgressUpdate;

    public string LevelForFillingAnimation =>
        UidIf(!_fillingAnimationPlayed && ProgressUpdate && LevelStage == 1, AnimationsBaseLevelUid);

    public string LevelForCheckingNarrative =>
        UidIf(!_wasUsed && !_narrativeShown && ProgressUpdate && LevelStage == 1, LastPlayedMarkerUid);

    public string LevelUidForCurrencyDropAnimation => UidIf(!_currencyDropAnimationPlayed && Win, LastPlayedMarkerUid);

    public string LevelForFireworkAnimation => UidIf(!_fireworkAnimationPlayed && ProgressUpdate, AnimationsBaseLevelUid);

    public string LevelForNewStageAnimation => UidIf(!_newStageAnimationPlayed && ProgressUpdate, LastPlayedMarkerUid);

    public int LevelStageForNewStageAnimation => !_newStageAnimationPlayed && ProgressUpdate ? LevelStage : 0;

    /// <summary>Whether the map has used this data. Data left by an earlier run counts as used.</summary>
    public bool WasDataUsed()
    {
        if (s_isFirstCheck.Value)
        {
            s_isFirstCheck.Value = false;
            MarkAsUsed();
        }

        return _wasUsed;
    }

    public void MarkAsUsed() => SaveWith(ref _wasUsed);

    public void FillingAnimationPlayed() => SaveWith(ref _fillingAnimationPlayed);

    public void FireworkAnimationPlayed() => SaveWith(ref _fireworkAnimationPlayed);

    public void CurrencyDropAnimationPlayed() => SaveWith(ref _currencyDropAnimationPlayed);

    public void NarrativeShown() => SaveWith(ref _narrativeShown);

    public void NewStageAnimationPlayed(bool save)
    {
        _newStageAnimationPlayed = true;
        if (save)
            Save();
    }

    public void Save() => PlayerProfileLocal.SetLastLevelPlayedData(this);

    private static string UidIf(bool condition, string? uid) => condition ? uid ?? "" : "";

    private void SaveWith(ref bool mark)
    {
        mark = true;
        Save();
    }
}
