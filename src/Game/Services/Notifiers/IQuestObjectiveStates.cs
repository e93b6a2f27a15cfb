using Tilewind.Formats.Messages.Save;

namespace Tilewind.Services.Notifiers;

/// <summary>Provides the states of quest objectives to <see cref="BadgeQuestCompletionNotifier"/>.</summary>
public interface IQuestObjectiveStates
{
    /// <summary>Returns the state of each objective of a quest; nothing for a quest that is not running.</summary>
    IEnumerable<ObjectiveState> GetObjectiveStates(string questUid);
}
