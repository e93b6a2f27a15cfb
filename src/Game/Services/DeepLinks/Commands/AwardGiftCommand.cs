/*
 * Turns the reward text of the backend's copy into amounts per reward uid, and schedules them to
 * be shown and paid by DeepLinkExecutionManager. The base class calls OnExecute only after the
 * backend has accepted the link. A missing or unusable reward rejects the link at once. Otherwise
 * the verdict waits for the Rewarded callback, so scheduling alone does not consume the link.
 */
using System.Net;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Services.DeepLinks.Gifts;

namespace Tilewind.Services.DeepLinks.Commands;

/// <summary>Grants the reward that the backend keeps for a gift link.</summary>
public sealed class AwardGiftCommand(DeepLinkData link) : DeepLinkValidationCommand(link)
{
    private const int LongestTitle = 28;
    private const int LongestSubtitle = 70;
    private const int LongestMessage = 160;

    protected override void OnExecute(IReadOnlyDictionary<string, string>? validated)
    {
        if (validated.Find(DeepLinkKeys.Reward) is not { Length: > 0 } reward)
        {
            Reject("AwardGiftCommand can't be executed, because link received after validation is missing rewards");
            return;
        }

        if (ReadRewards(reward) is not { } gifts)
        {
            Reject($"AwardGiftCommand can't be executed, because no rewards could be parsed: {reward}");
            return;
        }

        // The title, subtitle and message come from the received link through ReadText; only the
        // reward is taken from the backend's copy.
        DeepLinkExecutionManager.ScheduleAwardDeeplink(gifts, new GiftModalOptions
        {
            Title = ReadText(DeepLinkKeys.Title, LongestTitle),
            Subtitle = ReadText(DeepLinkKeys.Subtitle, LongestSubtitle),
            Message = ReadText(DeepLinkKeys.Message, LongestMessage),
            Rewarded = MarkAsExecuted,
        });
    }

    /// <summary>These texts are decoded a second time, so that "+" is a blank.</summary>
    private string ReadText(string key, int longest) => LinkInput.Cut(WebUtility.UrlDecode(Read(key)), longest);

    private Dictionary<string, int>? ReadRewards(string reward)
    {
        // Text that gives no dictionary becomes an empty one, so that the filter and the check
        // below need no null case.
        Dictionary<string, int> gifts = RewardsUtility.RewardStringToDict(reward) ?? [];
        // The filter changes the dictionary in place and must precede the check, so that a reward
        // is judged by what is left of it.
        DeepLinkExecutionManager.FilterGifts(gifts);
        if (RewardsUtility.IsRewardValid(gifts))
            return gifts;

        string problem = gifts.Count == 0 ? "Gift reward failed to deserialize: " : "Gift reward has no valid amount: ";
        QzvDebug.LogError(LogCat.DeepLink, problem + reward);
        return null;
    }
}
