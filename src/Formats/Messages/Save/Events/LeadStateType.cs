namespace Tilewind.Formats.Messages.Save.Events;

/// <summary>How far the quest is that a level led to.</summary>
public enum LeadStateType
{
    None = 0,
    QuestNotStarted = 1,
    QuestStarted = 2,
    QuestCompleted = 3,
}
