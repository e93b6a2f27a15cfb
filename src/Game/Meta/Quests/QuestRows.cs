/*
 * Adds safe reading of quest and objective rows, where an absent row is a default value rather
 * than null, so callers can walk its objectives without a check.
 */
using FBConfig;
using Tilewind.Config;

namespace Tilewind.Meta.Quests;

/// <summary>Reads the rows of quests and objectives.</summary>
internal static class QuestRows
{
    extension(QuestConfig quest)
    {
        // The buffer is tested first, because a default row has none and its Uid can't be read.
        public bool IsEmptyRow => quest.ByteBuffer is null || string.IsNullOrEmpty(quest.Uid);

        public IEnumerable<QuestObjectiveConfig> ObjectiveRows =>
            Enumerable.Range(0, quest.IsEmptyRow ? 0 : quest.ObjectivesFbLength).Select(i => quest.ObjectivesFb(i)!.Value);
    }

    extension(QuestObjectiveConfig objective)
    {
        public bool IsEmptyRow => objective.ByteBuffer is null || string.IsNullOrEmpty(objective.Uid);

        public Dictionary<string, int> ReadReward() => FlatBufferHelper.ToDict(objective.Reward, objective.RewardLength);
    }
}
