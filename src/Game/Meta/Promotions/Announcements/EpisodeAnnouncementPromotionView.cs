namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>Announces a scene. Closing it claims the reward just as its button does.</summary>
public sealed class EpisodeAnnouncementPromotionView : AnnouncementPromotionView
{
    protected override void CloseButtonHandler()
    {
        LogTapEvent();
        MarkAsInteracted();
        base.CloseButtonHandler();
        RewardButtonAction();
    }
}
