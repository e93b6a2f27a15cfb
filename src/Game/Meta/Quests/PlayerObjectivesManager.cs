/*
 * Counts the player's actions and judges completion in two separate steps. TrackProgress finds the
 * rows that listen to a message and adds to the records in progress, without ending any.
 * CheckObjective, called for one record or through ForceCheckObjectives for all, then moves a
 * record out of InProgress and raises the matching event. Init must come first and
 * RegisterConfigProvider second, because the latter looks up rows for the records that Init
 * supplied. Records are shared with the saved map, so changing one here changes the save.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Scripting.Conditions;

namespace Tilewind.Meta.Quests;

/// <summary>Keeps the saved progress of objectives and finds out when one is complete or has run out of time.</summary>
/// <remarks>Only records in progress are checked, and only when <see cref="QuestManager"/> asks for it.</remarks>
public sealed class PlayerObjectivesManager
{
    /// <summary>
    /// Marks the absence of a running time limit in both time methods.
    /// </summary>
    private const int NoTime = -1;

    /// <summary>
    /// Maps a message name to the rows that listen to it. Rows are not removed when their objective
    /// ends, so TrackProgress tests the state before it counts.
    /// </summary>
    private readonly Dictionary<string, List<QuestObjectiveConfig>> _objectivesByMessage = [];
    private IObjectivesProgress _objectivesInProgress = null!;
    private LuaManager _luaManager = null!;
    private TimeManager _timeManager = null!;
    private IObjectiveConfigProvider _configProvider = null!;

    /// <summary>
    /// Raised after the record has its new state. ForceCheckObjectives loops over a copied list, so
    /// a listener may start or remove objectives.
    /// </summary>
    public event Action<PBObjectiveProgress>? OnObjectiveCompleted;

    public event Action<PBObjectiveProgress>? OnObjectiveExpired;

    private double Now => _timeManager.CurrentTimeStamp();

    public void Init(IObjectivesProgress progress, LuaManager luaManager, TimeManager timeManager)
    {
        (_objectivesInProgress, _luaManager, _timeManager) = (progress, luaManager, timeManager);
        // Rows of the previous progress must not receive messages for the new one;
        // RegisterConfigProvider fills the map again.
        _objectivesByMessage.Clear();
    }

    public void RegisterConfigProvider(IObjectiveConfigProvider provider)
    {
        _configProvider = provider;
        // Objectives saved by an earlier session never pass through StartObjective now, so their
        // messages are registered here.
        foreach (PBObjectiveProgress progress in GetAllObjectivesInProgress())
        {
            // A record whose row no longer exists in the config is skipped but stays saved.
            if (GetObjectiveConfig(progress) is { IsEmptyRow: false } config)
                AddObjectiveMessageCache(config);
        }
    }

    public void AddObjectiveMessageCache(QuestObjectiveConfig config)
    {
        // A row without a message can't be advanced by TrackProgress; only its completion
        // condition decides.
        if (config.Message is not { Length: > 0 } message)
            return;

        // A quest that starts again after it expired must not count each message twice.
        _objectivesByMessage.TryAdd(message, []);
        // Both ids are compared, because two quests may use the same objective uid.
        if (!_objectivesByMessage[message].Exists(known => known.Uid == config.Uid && known.QuestId == config.QuestId))
            _objectivesByMessage[message].Add(config);
    }

    public QuestObjectiveConfig GetObjectiveConfig(PBObjectiveProgress? progress)
    {
        // Missing ids become empty strings, so the provider is never given null.
        if (progress is not null)
            return _configProvider.GetObjectiveConfig(progress.ParentUid ?? "", progress.Uid ?? "");

        QzvDebug.LogError(LogCat.General, "Asking objective config of null object");
        return FlatBufferHelper.DefaultQuestObjectiveConfig;
    }

    /// <summary>
    /// The parent uid must equal the row's QuestId, because TrackProgress looks the record up by
    /// QuestId.
    /// </summary>
    public PBObjectiveProgress StartObjective(QuestObjectiveConfig config, string parentUid, float initialAccumulator)
    {
        AddObjectiveMessageCache(config);
        return _objectivesInProgress.StartObjective(
            parentUid, config.Uid!, ObjectiveState.InProgress, config.Duration, initialAccumulator, Now);
    }

    public bool HasObjectiveStarted(string parentUid, string uid) => _objectivesInProgress.HasObjectiveStarted(parentUid, uid);

    /// <summary>Returns the saved record, or an inactive one that is not stored.</summary>
    public PBObjectiveProgress GetObjectiveProgress(string parentUid, string uid) =>
        (HasObjectiveStarted(parentUid, uid) ? _objectivesInProgress.GetObjectiveProgress(parentUid, uid) : null)
        ?? new PBObjectiveProgress { Uid = uid, ParentUid = parentUid };

    /// <summary>
    /// A negative saved state is read as 0.
    /// </summary>
    public ObjectiveState GetObjectiveStatus(string parentUid, string uid) =>
        (ObjectiveState)Math.Max(0, GetObjectiveProgress(parentUid, uid).State);

    public bool IsObjectiveInProgress(string parentUid, string uid) =>
        GetObjectiveStatus(parentUid, uid) == ObjectiveState.InProgress;

    public void SetObjectiveStatus(string parentUid, string uid, ObjectiveState state) =>
        _objectivesInProgress.SetObjectiveStatus(parentUid, uid, state, Now);

    public void RemoveObjective(string parentUid, string uid) => _objectivesInProgress.RemoveObjective(parentUid, uid);

    /// <summary>Returns a new list of all records, whatever their state.</summary>
    public List<PBObjectiveProgress> GetAllObjectivesInProgress() => _objectivesInProgress.GetAllObjectives();

    /// <summary>Checks every record and returns whether any changed.</summary>
    public bool ForceCheckObjectives() => GetAllObjectivesInProgress().Count(CheckObjective) > 0;

    /// <summary>Returns whether the record changed. An objective whose time is up expires even if its condition holds.</summary>
    public bool CheckObjective(PBObjectiveProgress progress)
    {
        QuestObjectiveConfig config = GetObjectiveConfig(progress);
        // Lets finished and inactive records through untouched, so a repeated check raises no
        // second event.
        if (config.IsEmptyRow || progress.State != (int)ObjectiveState.InProgress)
            return false;

        // A blueprint needs no condition: its first check ends it, straight in Claimed instead of
        // Done, yet listeners hear of it as completed.
        if (config.ObjectiveCategory == nameof(ObjectiveConfigCategory.Blueprint))
            End(progress, ObjectiveState.Claimed, OnObjectiveCompleted);
        else if (CheckObjectiveExpiration(progress))
            ExpireObjective(progress);
        else if (IsObjectiveCompleted(config, progress))
            CompleteObjective(progress);
        else
            return false;
        return true;
    }

    /// <summary>
    /// Doesn't test the time or the present state, unlike CheckObjective, and raises the event on
    /// each call.
    /// </summary>
    public void ExpireObjective(PBObjectiveProgress progress) => End(progress, ObjectiveState.Expired, OnObjectiveExpired);

    public void CompleteObjective(PBObjectiveProgress progress) => End(progress, ObjectiveState.Done, OnObjectiveCompleted);

    /// <summary>Returns the seconds since the start, or -1 without a running time limit.</summary>
    public int GetObjectiveActiveTime(PBObjectiveProgress progress) =>
        progress.CreatedAt <= 0 || progress.Duration < 1 ? NoTime : (int)Math.Round(Now - progress.CreatedAt);

    /// <summary>Returns the seconds left, or -1 for a started objective without a time limit.</summary>
    public int GetObjectiveRemainingTime(PBObjectiveProgress progress)
    {
        // The clock of an inactive objective hasn't started, so the whole duration is left.
        if (progress.State == (int)ObjectiveState.Inactive)
            return progress.Duration;

        int activeTime = GetObjectiveActiveTime(progress);
        // With a duration of 60, 40 seconds after the start give 20. Past the limit the result
        // drops below zero: 75 seconds give -15.
        return activeTime == NoTime ? NoTime : progress.Duration - activeTime;
    }

    /// <summary>
    /// The test for more than 0 shuts out the -1 of an objective without a limit. Active time is
    /// rounded, so a limit of 60 is already reached after 59.6 seconds.
    /// </summary>
    public bool CheckObjectiveExpiration(PBObjectiveProgress progress) =>
        GetObjectiveActiveTime(progress) is > 0 and var activeTime && activeTime >= progress.Duration;

    public bool IsObjectiveCompleted(QuestObjectiveConfig config, PBObjectiveProgress progress)
    {
        // An empty condition counts as not met, so such an objective can only expire, unless it is
        // a blueprint.
        if (string.IsNullOrEmpty(config.CompleteCondition))
        {
            QzvDebug.LogError(LogCat.General, $"Objective :{config.Uid} doesn't have a completion condition");
            return false;
        }

        // The condition sees the record only through these three numbers; its active time is -1
        // when there is no time limit.
        return _luaManager.CachedEvaluateExpression(
            config.CompleteCondition,
            new ObjectiveCompleteConditionLuaParams(progress.Accumulator, progress.Duration, GetObjectiveActiveTime(progress)));
    }

    /// <summary>Returns the progress to show, between the row's start and its target.</summary>
    public int GetObjectiveProgressNumber(QuestObjectiveConfig config)
    {
        if (string.IsNullOrEmpty(config.ProgressCondition))
            return 0;

        float value = _luaManager.EvaluateFloat(config.ProgressCondition);
        // Positive infinity is turned into the lowest number, so it shows the start and not the
        // target.
        int number = float.IsPositiveInfinity(value) ? int.MinValue : (int)value;
        // With a start of 2 and a target of 10, a value of 7 stays 7, 15 becomes 10 and infinity
        // becomes 2. The start wins if it is above the target.
        return Math.Max(config.StartProgress, Math.Min(number, config.ProgressiveObjective));
    }

    public void TrackProgress(string message, float amount, IReadOnlyDictionary<string, object>? parameters)
    {
        // A message that no row listens to gives an empty list and does nothing.
        foreach (QuestObjectiveConfig config in _objectivesByMessage.GetValueOrDefault(message) ?? [])
        {
            // Tested here so that rows of ended or removed objectives are passed over quietly; the
            // same test in IncreaseObjectiveProgress logs an error.
            if (IsObjectiveInProgress(config.QuestId!, config.Uid!))
                IncreaseObjectiveProgress(config, amount, parameters);
        }
    }

    public void IncreaseObjectiveProgress(
        QuestObjectiveConfig config, float amount, IReadOnlyDictionary<string, object>? parameters)
    {
        PBObjectiveProgress progress = GetObjectiveProgress(config.QuestId!, config.Uid!);
        // This also stops the unsaved record that GetObjectiveProgress returns for an unknown
        // objective, where added progress would be lost.
        if (progress.State != (int)ObjectiveState.InProgress)
        {
            QzvDebug.LogError(LogCat.General, "WE ARE IN FALSE WITH - " + config.Uid);
            return;
        }

        // The filter is judged on the details of this one action; a row without a filter counts
        // every amount.
        bool passes =
            string.IsNullOrEmpty(config.MessageFilter) || _luaManager.EvaluateExpression(config.MessageFilter, parameters);
        if (passes)
            progress.Accumulator += amount;
        QzvDebug.LogError(LogCat.General, $"objProgress.Accumulator - {progress.Accumulator}l filterPassed = {passes}");
    }

    private static void End(PBObjectiveProgress progress, ObjectiveState state, Action<PBObjectiveProgress>? listeners)
    {
        // The time is used only when a record leaves Inactive. CheckObjective ends only records in
        // progress, so their start time is kept.
        ObjectivesProgress.SetObjectiveStatus(progress, state, currentTime: 0);
        // Listeners run last and find the new state already in the record.
        listeners?.Invoke(progress);
    }
}
