using FBConfig;
using Tilewind.Config;
using Tilewind.Player;

namespace Tilewind.Meta.Quests;

/// <summary>Keeps a player's progress when completed quests have left the table.</summary>
public sealed class QuestManagerValidator(IConfig config, IPlayerManager playerManager, QuestManager questManager)
{
    /// <summary>For each completed quest that is gone, finishes one special quest of the same location in its place.</summary>
    public void ValidateBackwardCampatibility()
    {
        IDictionary<string, QuestConfig> rows = config.Get<QuestConfig>() ?? new Dictionary<string, QuestConfig>();
        List<string> completed = playerManager.Player!.CompletedQuests;
        List<string> vanished = completed.FindAll(uid => !rows.ContainsKey(uid));
        completed.RemoveAll(vanished.Contains);

        foreach ((string location, int count) in vanished.CountBy(static uid => uid.Split('_')[0]))
        {
            List<Quest> substitutes =
            [
                .. rows.Values
                    .Where(row => row.Location == location && !completed.Contains(row.Uid!))
                    .OrderBy(static row => row.Priority)
                    .Select(row => questManager.GetQuest(row.Uid)!)
                    .Where(static quest => quest.GetQuestType() == QuestType.Special)
                    .Take(count),
            ];
            substitutes.ForEach(static quest => quest.ForceFinish());
        }
    }
}
