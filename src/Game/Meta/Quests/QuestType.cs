/*
 * Sets quests of category WL, the Special ones, apart from the rest.
 */
namespace Tilewind.Meta.Quests;

public enum QuestType
{
    Special = 0,
    Other = 1,
}
