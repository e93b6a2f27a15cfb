/*
 * Answers what the player has reached in one quest, by joining its table row with state held
 * elsewhere. QuestManager knows which quests run, are completed or have expired and passes on the
 * status of single objectives, while PlayerObjectivesManager supplies progress numbers. Only the
 * list of objective rows is kept here, so the other answers are worked out again on each call.
 * ForceFinish is the one method that changes progress, and it does so through the manager.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Quests;

/// <summary>A list of objectives and how far the player is with them. Made by <see cref="QuestManager.GetQuest"/>.</summary>
public sealed class Quest
{
    private readonly QuestManager _questManager;
    private readonly PlayerObjectivesManager _objectivesManager;
    /// <summary>
    /// Null until GetObjectives is first called, then kept for the life of this object.
    /// </summary>
    private List<QuestObjectiveConfig>? _questObjectiveConfigs;

    internal Quest(QuestConfig config, QuestManager questManager, PlayerObjectivesManager objectivesManager)
    {
        (QuestConfig, _questManager, _objectivesManager) = (config, questManager, objectivesManager);
        // A bad row is logged but still gives a usable object. The empty row is tested first
        // because its objective count must not be read.
        if (config.IsEmptyRow)
            QzvDebug.LogError(LogCat.Quest, "QuestConfig is missing");
        else if (config.ObjectivesFbLength == 0)
            QzvDebug.LogError(LogCat.Quest, "Objectives are missing for " + config.Uid);
    }

    public QuestConfig QuestConfig { get; }

    public string QuestUid => QuestConfig.Uid!;

    public string? GetLocation() => QuestConfig.Location;

    /// <summary>
    /// Compares the category text with the enum member's name, so "WL" gives Special, and any other
    /// text or null gives Other.
    /// </summary>
    public QuestType GetQuestType() => QuestConfig.Category == nameof(QuestCategory.WL) ? QuestType.Special : QuestType.Other;

    public QuestState GetState()
    {
        // Running is tested before completed. An expired quest that isn't running has no state of
        // its own and comes out as WaitingForCondition.
        if (_questManager.IsQuestInProgress(QuestConfig))
            return QuestState.InProgress;
        return _questManager.IsQuestCompleted(QuestUid) ? QuestState.AllObjectivesClaimed : QuestState.WaitingForCondition;
    }

    public IReadOnlyList<QuestObjectiveConfig> GetObjectives() => _questObjectiveConfigs ??= [.. QuestConfig.ObjectiveRows];

    /// <summary>Returns the objective's state. All objectives of a completed or expired quest count as claimed.</summary>
    public ObjectiveState GetObjectiveState(string objectiveUid)
    {
        if (!ValidateObjectiveUid(objectiveUid))
            return ObjectiveState.Inactive;

        // The ended lists are asked first because the manager removes the objective records when a
        // quest ends, so there is no status left to look up.
        return _questManager.IsQuestCompleted(QuestUid) || _questManager.IsQuestExpired(QuestUid)
            ? ObjectiveState.Claimed
            : _questManager.GetObjectiveStatus(QuestUid, objectiveUid);
    }

    public int GetObjectiveProgressNumber(QuestObjectiveConfig objective) =>
        _objectivesManager.GetObjectiveProgressNumber(objective);

    /// <summary>
    /// With three objectives, two claimed and one expired, the count is 3 of 3 when expired ones
    /// count and 2 of 3 when they don't. A quest without objectives is finished, as 0 equals 0.
    /// </summary>
    public bool IsFinished(bool countExpiredAsFinished) =>
        _questManager.IsQuestCompleted(QuestUid)
        || (countExpiredAsFinished && _questManager.IsQuestExpired(QuestUid))
        || GetNumberOfPassedObjectives(countExpiredAsFinished) == GetObjectives().Count;

    public int GetNumberOfPassedObjectives(bool countExpiredAsFinished) => GetObjectives()
        .Select(objective => GetObjectiveState(objective.Uid!))
        .Count(state => state == ObjectiveState.Claimed || (countExpiredAsFinished && state == ObjectiveState.Expired));

    /// <summary>
    /// Looks for the given uid among the requirements of this quest, not the other way round.
    /// Without requirements the answer is false.
    /// </summary>
    public bool IsQuestRequired(string questUid) =>
        Enumerable.Range(0, QuestConfig.RequirementsLength).Any(i => QuestConfig.Requirements(i) == questUid);

    /// <summary>Returns whether the objective belongs to this quest, and logs it if not.</summary>
    public bool ValidateObjectiveUid(string objectiveUid)
    {
        if (GetObjectives().Any(objective => objective.Uid == objectiveUid))
            return true;

        QzvDebug.LogError(LogCat.Quest, "Couldn't find objective with uid: " + objectiveUid);
        return false;
    }

    /// <summary>Claims all objectives without rewards or messages.</summary>
    public void ForceFinish()
    {
        foreach (QuestObjectiveConfig objective in GetObjectives())
        {
            // Claiming the last open objective ends the quest, after which all its objectives read
            // as claimed.
            if (GetObjectiveState(objective.Uid!) == ObjectiveState.Claimed)
                continue;

            _questManager.ForceClaimObjective(objective);
            // Runs after each claim so that the quest moves on at once. With two objectives, the
            // first claim gives 1 of 2 and starts the next one, and the second gives 2 of 2 and
            // completes the quest.
            _questManager.ForceUpdateQuestProgressWithoutEvents(this);
        }
    }
}
