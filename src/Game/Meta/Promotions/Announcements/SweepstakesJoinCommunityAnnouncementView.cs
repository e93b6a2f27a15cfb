using System.Globalization;
using Tilewind.App.Rewards;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>Invites the player to the community group, and names the amount of the first reward.</summary>
public sealed class SweepstakesJoinCommunityAnnouncementView : JoinCommunityAnnouncementView
{
    [Authored]
    internal UiText _rewardText = null!;

    protected override void OnSetup()
    {
        base.OnSetup();
        if (RewardsUtility.RewardStringToDict(PayOnce(_config.Reward)) is not { Count: > 0 } reward)
            _rewardText.Transform.Parent!.SceneObject.SetActive(false);
        else
            _rewardText.Text = string.Format(CultureInfo.InvariantCulture, "+{0}", reward.First().Value);
    }
}
