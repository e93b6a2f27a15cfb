using FBConfig;

namespace Tilewind.Meta.Quests;

public interface IObjectiveConfigProvider
{
    /// <summary>Returns the objective's row, or the empty row.</summary>
    QuestObjectiveConfig GetObjectiveConfig(string questUid, string objectiveUid);
}
