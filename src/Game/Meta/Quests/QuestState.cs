/*
 * Lists the results of Quest.GetState, which reports expired quests as WaitingForCondition.
 */
namespace Tilewind.Meta.Quests;

public enum QuestState
{
    InProgress = 0,
    AllObjectivesClaimed = 1,
    WaitingForCondition = 2,
}
