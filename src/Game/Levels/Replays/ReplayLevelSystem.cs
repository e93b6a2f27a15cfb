using System.Globalization;

namespace Tilewind.Levels.Replays;

/// <summary>Records one attempt at a level, as a text short enough to travel in a report.</summary>
public sealed partial class ReplayLevelSystem
{
    private bool _hasFunnel;

    /// <summary>The version of the form that was read.</summary>
    public byte Version { get; private set; }

    public bool HasDebugInfo { get; private set; }

    public uint RandomSeed { get; private set; }

    public string LevelUId { get; private set; } = "";

    public int LevelStage { get; private set; }

    /// <summary>The fingerprint of the table of levels.</summary>
    public string ConfigHash { get; private set; } = "";

    /// <summary>The fingerprint of the level file.</summary>
    public UInt128 LevelHash { get; private set; }

    public DateTime StartLevelUtc { get; private set; }

    /// <summary>The first event that ran in the level; empty for none.</summary>
    public string GameEvent { get; private set; } = "";

    /// <summary>What the game placed for the player, by the last record before it.</summary>
    public SortedDictionary<int, List<AutoBooster>> AutoBoosters { get; } = [];

    public List<Record> Records { get; } = [];

    public float GetOnAimToWinSkillModifier { get; private set; }

    public float GetOnAimToLoseSkillModifier { get; private set; }

    public bool AimAtWinningLevel { get; private set; }

    public float InitialSuperDiscoBall { get; private set; }

    public string AssistSystemUid { get; private set; } = "";

    public override string ToString()
    {
        List<AutoBooster> applied = AutoBoosters.GetValueOrDefault(0) ?? [];
        string boosters = string.Concat(applied.Select(booster => $"{booster.Type} at {booster.Pos}; "));
        string[] lines =
        [
            $"Assist System: {AssistSystemUid}; Replay data version: {Version}; Debug info: {HasDebugInfo}",
            $"RandomSystem.Seed: {RandomSeed}",
            $"Level: {LevelUId}.{LevelStage + 1}",
            $"Config hash: {ConfigHash}",
            $"Level hash: {LevelHash:x32}",
            string.Create(CultureInfo.InvariantCulture, $"Start level UTC: {StartLevelUtc}"),
            $"Game Event: '{GameEvent}",
            $"Applied boosters: {boosters}",
            $"Action count: {Records.Count}",
            string.Create(CultureInfo.InvariantCulture, $"Assist System Win: {GetOnAimToWinSkillModifier}"),
            string.Create(CultureInfo.InvariantCulture, $"Assist System Lose: {GetOnAimToLoseSkillModifier}"),
            $"Assist System Aim At Winning Level: {AimAtWinningLevel}",
            string.Create(CultureInfo.InvariantCulture, $"Initial Super Disco Ball Value: {InitialSuperDiscoBall}"),
        ];
        return string.Join('\n', lines);
    }
}
