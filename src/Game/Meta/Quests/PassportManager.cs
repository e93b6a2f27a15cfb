using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Quests;

/// <summary>The passport, which has no pages to show.</summary>
public sealed class PassportManager
{
    public void ShowInfo(ShowMode showMode)
    {
    }

    public void ShowAnnouncement() => ShowInfo(ShowMode.Delayed);
}
