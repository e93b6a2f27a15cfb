/*
 * Checks quests in two separate walks over the same table: one for the quests, their start and the
 * make-up of their objectives, the other for the objectives' actions and message texts. CheckQuest
 * leads the first walk; it compares a quest with all others and hands over to CheckStart,
 * CheckObjective and CheckObjectiveOrder. Passport quests and the listed exceptions are excused
 * from different sets of rules, so both must be considered when a rule changes. A broken rule is
 * reported through the inspection and does not stop the rules after it.
 */
using FBConfig;
using Tilewind.Meta.Quests;
using static Tilewind.DevTools.Testers.ConfigInspection;

namespace Tilewind.DevTools.Testers;

/// <summary>The rules for quests and their objectives.</summary>
/// <param name="exceptions">The quests that need no location, reward or objectives, and whose objectives need no actions.</param>
internal sealed class QuestChecks(ConfigInspection inspection, List<string> exceptions)
{
    private const string Blueprint = "Blueprint";
    private const string Building = "Building";

    public IEnumerable<CheckStep> TestQuestConfig()
    {
        // Unpacked once for the whole walk, because each quest is compared with the full list.
        List<QuestConfigT> quests = [.. inspection.Table<QuestConfig>().Select(static pair => pair.Value.UnPack())];
        Announce("TestQuestConfig");
        // The row is unpacked anew here, so the quest is a different object from its entry in the
        // list. That is why the rules compare uids and not references.
        foreach (CheckStep step in inspection.Walk<QuestConfig>("QuestConfig", row => CheckQuest(row.UnPack(), quests)))
            yield return step;
    }

    public IEnumerable<CheckStep> TestQuestObjectiveConfig() => inspection.Walk<QuestConfig>("QuestObjectiveConfig", row =>
    {
        foreach (QuestObjectiveConfigT objective in row.UnPack().ObjectivesFb ?? [])
        {
            // CheckActions is lazy: its own rules run only because this loop enumerates it to the
            // end, even though most parameters may be skipped.
            foreach ((ObjectiveActionT action, DictStringStringT parameter) in CheckActions(objective))
            {
                if (parameter.Key != "message")
                    continue;

                EngineLog.Warning($"Checking Message localization for QuestObjectiveConfig {action.Uid}");
                // An empty value passes, while a text id that the localization lacks fails the
                // run.
                inspection.LookUp(parameter.Value);
            }
        }
    });

    /// <summary>Reports missing actions and parameters, and yields the parameters that are there.</summary>
    public IEnumerable<(ObjectiveActionT Action, DictStringStringT Parameter)> CheckActions(QuestObjectiveConfigT objective)
    {
        // A null QuestId reads as empty, so it does not count as an exception unless the list
        // holds an empty entry.
        inspection.Forbid(
            IsEmpty(objective.Actions) && !exceptions.Contains(objective.QuestId ?? ""),
            $"Actions are not set for QuestConfig {objective.Uid}");
        foreach (ObjectiveActionT action in objective.Actions ?? [])
        {
            // An action without parameters is reported and yields nothing, and the loop goes on to
            // the next action.
            inspection.Forbid(
                IsEmpty(action.ActionParams),
                $"ActionParams in {action.Uid} are not set for QuestObjectiveConfig {objective.Uid}");
            foreach (DictStringStringT parameter in action.ActionParams ?? [])
                yield return (action, parameter);
        }
    }

    private static bool IsPassport(QuestConfigT quest) => quest.Category == nameof(QuestCategory.LP);

    private void CheckQuest(QuestConfigT quest, List<QuestConfigT> quests)
    {
        string uid = quest.Uid!;
        bool isExempt = exceptions.Contains(uid);
        // Passport quests and exceptions alike may lack a location and a reward.
        bool isComplete = !IsPassport(quest) && !isExempt;
        // The quest itself is among its peers, so the list is not empty and MinBy below finds a
        // quest. Quests without a location count as sharing one.
        List<QuestConfigT> peers = quests.FindAll(other => other.Location == quest.Location && other.Category == quest.Category);
        // Two peers that both have priority 3 each report the other. With more of them, only the
        // first match is named.
        QuestConfigT? rival = peers.Find(other => other.Uid != uid && other.Priority == quest.Priority);

        // A null category reads as empty and is reported like an unknown one.
        inspection.Forbid(
            !Enum.IsDefined(typeof(QuestCategory), quest.Category ?? ""),
            $"Category is not defined for string {quest.Category} on {uid}. The enum is string defined for QuestConfig");
        inspection.Forbid(!IsPassport(quest) && IsEmpty(quest.CharacterIcon), $"CharacterIcon is not set for QuestConfig {uid}");
        inspection.Forbid(isComplete && IsEmpty(quest.Location), $"Location is not set for QuestConfig {uid}");
        inspection.Forbid(quest.Priority < 0, $"Priority for {uid} is below 0. Priority can't be negative in QuestConfig");
        inspection.Forbid(rival is not null, $"Priority for {uid} is in conflict with {rival?.Uid}");
        // The peer with the lowest priority opens the story. If several share it, MinBy takes the
        // one that comes first in the table.
        CheckStart(quest, quests, isFirst: quest.Category == nameof(QuestCategory.WL) && peers.MinBy(Priority)!.Uid == uid);
        inspection.Forbid(isComplete && IsEmpty(quest.RewardFb), $"Reward is not set for QuestConfig {uid}");
        // An empty text is allowed; only a text id that is set must exist.
        inspection.Forbid(
            !IsEmpty(quest.CharacterText) && !inspection.IsText(quest.CharacterText),
            $"Character Text {quest.CharacterText} for QuestConfig {uid} is not localized");
        inspection.Forbid(
            !IsEmpty(quest.QuestSubtitle) && !inspection.IsText(quest.QuestSubtitle),
            $"Quest Subtitle {quest.QuestSubtitle} for QuestConfig {uid} is not localized");
        // Exceptions leave here, after the general rules have been applied to them. Passport
        // quests go on to the objectives.
        if (isExempt)
            return;

        inspection.Forbid(IsEmpty(quest.ObjectivesFb), $"Objectives are not set for QuestConfig {uid}");
        foreach (QuestObjectiveConfigT objective in quest.ObjectivesFb ?? [])
            CheckObjective(objective, quest);
        CheckObjectiveOrder(quest);

        static int Priority(QuestConfigT other) => other.Priority;
    }

    /// <param name="isFirst">Whether the quest opens its location's story, and so waits for nothing.</param>
    private void CheckStart(QuestConfigT quest, List<QuestConfigT> quests, bool isFirst)
    {
        // This category is excused from the rules on requirements only; its EnableCondition is
        // still checked below.
        if (quest.Category != nameof(QuestCategory.WC))
        {
            // Each requirement must be the uid of a quest in the table. A missing list passes this
            // loop and is judged by the rule after it.
            foreach (string requirement in quest.Requirements ?? [])
            {
                inspection.Forbid(
                    !quests.Exists(other => other.Uid == requirement),
                    $"RequirementUid {requirement} of QuestConfig {quest.Uid} is not found in QuestConfig");
            }

            inspection.Forbid(
                IsEmpty(quest.Requirements) && !isFirst && !IsPassport(quest),
                $"Requirements are not set for QuestConfig {quest.Uid}");
        }

        // The first quest may do without a condition, but one that it has is validated like the
        // others. Passport quests get no exemption here.
        if (IsEmpty(quest.EnableCondition))
            inspection.Forbid(!isFirst, $"EnableCondition is not set for QuestConfig {quest.Uid}");
        else
            inspection.ValidateLua(quest.EnableCondition, $"For QuestConfig {quest.Uid} EnableCondition {quest.EnableCondition}");
    }

    private void CheckObjective(QuestObjectiveConfigT objective, QuestConfigT quest)
    {
        const string Unused = "configured, but we don't use them anymore. Should be cleaned up";
        bool hasProgress = !IsEmpty(objective.ProgressCondition);
        // Building objectives and those of passport quests may go without the TakeMe values
        // checked below.
        bool needsWay = objective.ObjectiveCategory != Building && !IsPassport(quest);

        Forbid(objective.QuestId != quest.Uid, $"has incorrect QuestId {objective.QuestId}, it should be {quest.Uid}");
        // A parent is optional, but if set it must match exactly one objective of the same quest,
        // so both an unknown and a duplicated uid are reported. The list is not null here, since
        // the caller is iterating over it.
        Forbid(
            !IsEmpty(objective.Parent) && quest.ObjectivesFb!.Count(other => other.Uid == objective.Parent) != 1,
            $"has incorrect Parent {objective.Parent}");
        Forbid(
            !IsEmpty(objective.CompleteDesc) && !IsPassport(quest),
            "has non-empty CompleteDesc. It is not used anymore, should be cleaned up");
        Forbid(IsEmpty(objective.Thumbnail), "has not thumbnail");
        Forbid(
            !IsEmpty(objective.MessageFilter), "has MessageFilter parameter, messaging isn't tested and shouldn't be used now");
        Forbid(IsEmpty(objective.CompleteCondition), "has not complete condition");
        // Only a condition that is present is compiled, so an empty one gives just the message
        // above.
        if (objective.CompleteCondition is { Length: > 0 } condition)
            inspection.ValidateLua(condition, $"For Objective {objective.Uid} CompleteCondition {condition}");

        // With a progress condition the two numbers must differ: 0 and 5 pass, 5 and 5 do not, and
        // neither do two numbers left at 0.
        Forbid(
            hasProgress && objective.StartProgress == objective.ProgressiveObjective,
            "has the same StartProgress and ProgressiveObjective");
        // Without a progress condition both numbers must be 0.
        Forbid(
            !hasProgress && (objective.StartProgress != 0 || objective.ProgressiveObjective != 0),
            "has not ProgressCondition, but Progress number non-zero");
        Forbid(IsEmpty(objective.Reward), "has not reward");
        Forbid(!IsEmpty(objective.CarRewards), $"has CarRewards {Unused}");
        Forbid(!IsEmpty(objective.PeopleRewards), $"has PeopleRewards {Unused}");
        Forbid(!IsEmpty(objective.DecorationRewards), $"has DecorationRewards {Unused}");
        Forbid(IsEmpty(objective.ObjectiveCategory), "has not ObjectiveCategory");
        Forbid(needsWay && IsEmpty(objective.TakeMeUid), "has not take me uid parameter");
        // Applies only when the uid is set, so a missing uid gives one message and not two. Either
        // of the two parameter fields is enough.
        Forbid(
            needsWay && !IsEmpty(objective.TakeMeUid) && IsEmpty(objective.TakeMeParam) && IsEmpty(objective.TakeMeParams),
            $"has not any type of parameters for {objective.TakeMeUid}");

        // Puts the objective's uid in front of each fault, so the calls above state only the fault
        // itself.
        void Forbid(bool isBroken, string fault) => inspection.Forbid(isBroken, $"Objective {objective.Uid} {fault}");
    }

    // A quest is either one level or special task, or a blueprint followed by its building.
    private void CheckObjectiveOrder(QuestConfigT quest)
    {
        // The order of the cases matters, as each pair case takes what the one before it let
        // through. An empty or null list matches none; CheckQuest has already reported it.
        switch (quest.ObjectivesFb)
        {
            // A lone objective must have one of three categories, and only "Level" must leave its
            // parameter empty.
            case [var only]:
                inspection.Forbid(
                    only.ObjectiveCategory is not ("Level" or nameof(ObjectiveConfigCategory.Vip) or "Special"),
                    $"Objective {only.Uid} has incorrect ObjectiveCategory");
                inspection.Forbid(
                    only.ObjectiveCategory == "Level" && !IsEmpty(only.ObjectiveCategoryParameter),
                    $"Objective {only.Uid} has not empty ObjectiveCategoryParameter. We don't need to configure it for Levels");
                break;
            // The guard requires the building to name the blueprint as its parent. Only such a
            // pair has its parameters checked.
            case [{ ObjectiveCategory: Blueprint } first, { ObjectiveCategory: Building } second] when second.Parent == first.Uid:
                inspection.Forbid(
                    IsEmpty(first.ObjectiveCategoryParameter),
                    $"Objective {first.Uid} has not ObjectiveCategoryParameter. It should be POIEntityConfig based");
                inspection.Forbid(
                    IsEmpty(second.ObjectiveCategoryParameter),
                    $"Objective {second.Uid} has not ObjectiveCategoryParameter. It should be MapPlaceableConfig based");
                break;
            // Reached when the categories are right but the guard above failed, for example
            // because the parent is missing.
            case [{ ObjectiveCategory: Blueprint } first, { ObjectiveCategory: Building } second]:
                inspection.LogError($"Objective {second.Uid} is not parented to {first.Uid}");
                break;
            // Takes the remaining pairs, including a building that comes before its blueprint.
            case [var first, var second]:
                inspection.LogError($"Objectives {first.Uid} and {second.Uid} have incorrect ObjectiveCategory. "
                    + "It should be a pair of Blueprint and then Building");
                break;
            // One message for the quest as a whole; the categories of the objectives are not
            // looked at.
            case { Count: > 2 }:
                inspection.LogError($"QuestConfig {quest.Uid} has more than 2 objectives");
                break;
        }
    }
}
