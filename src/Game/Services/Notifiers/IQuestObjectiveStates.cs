using Tilewind.Formats.Messages.Save;

namespace Tilewind.Services.Notifiers;

/// <summary>What <see cref="BadgeQuestCompletionNotifier"/> reads of the quests.</summary>
public interface IQuestObjectiveStates
{
    /// <summary>Returns the state of each objective of a quest; nothing for a quest that is not running.</summary>
    IEnumerable<ObjectiveState> GetObjectiveStates(string questUid);
}
