namespace Tilewind.Meta.Quests;

/// <summary>Knows no quest.</summary>
public sealed class QuestManager
{
    public bool IsQuestCompleted(string questUid) => false;

    public bool IsQuestExpired(string questUid) => false;

    public void QuestsConditionsRefresh()
    {
    }

    public void Restart()
    {
    }
}
