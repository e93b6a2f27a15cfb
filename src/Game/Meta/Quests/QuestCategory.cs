namespace Tilewind.Meta.Quests;

/// <summary>The categories of quests, named as in the quest table.</summary>
[Flags]
public enum QuestCategory
{
    WL = 2,
    WC = 4,
    LP = 8,
}
