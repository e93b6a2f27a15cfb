/*
 * Presents a won round from the numbers copied into RoyaleEventWinModel. Setup writes the texts
 * and the player's own avatar at once, then starts a load that adds the other winners when their
 * names arrive. It is meant to run once for each page, because the copies are added and not
 * replaced.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core.Extensions;
using Tilewind.Player;
using Tilewind.Ui;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>Shows the player's share, and the other winners.</summary>
public sealed class RoyaleEventWinContent : ContextedUiBehaviour
{
    private const string RewardSharingLocId = "GameEvent_royal_win_modal_reward_sharing_text";
    /// <summary>
    /// Limits only the avatars; the text still gives the full number of other winners.
    /// </summary>
    private const int MaxVisualWinnersCount = 12;

    /// <summary>The distance between two avatars, unless they must overlap to fit.</summary>
    private const float AvatarPitch = 132;

    [Authored]
    internal UiText _prizePoolSize = null!;

    [Authored]
    internal UiText _winSize = null!;

    [Authored]
    internal SceneObject _otherPlayersSection = null!;

    [Authored]
    internal LocalizedTextPro _rewardSharingText = null!;

    [Authored]
    internal AsyncAvatar _playerAvatar = null!;

    /// <summary>The avatars' container. Its width is the range of their centres.</summary>
    [Authored]
    internal UiRect _otherPlayersAvatarsRoot = null!;

    [Authored]
    internal AsyncAvatar _avatarItemPrefab = null!;

    private IAccountManager _accountManager = null!;
    private BrainCloudAvatarsManager _avatarsManager = null!;

    public void Setup(RoyaleEventWinModel model)
    {
        // Must precede the use of the account and avatars managers, which come from the context.
        LazyInit();
        // Not negative, since the model counts at least one winner, the player.
        int others = model.LastRoundWinnersCount - 1;
        _prizePoolSize.Text = model.PrizePoolSize.ToCurrency();
        _winSize.Text = $"{model.Share.ToCurrency()} <sprite name=coin>";
        _otherPlayersSection.SetActive(others > 0);
        _rewardSharingText.SetTextId(RewardSharingLocId, [others]);
        _playerAvatar.Setup(new AvatarInfo(_accountManager.Profile.Avatar, ""));
        // Not awaited, so the texts show without waiting for the avatars.
        AddOtherPlayersAsync(Math.Min(others, MaxVisualWinnersCount)).Forget();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _avatarsManager = context.Resolve<BrainCloudAvatarsManager>();
    }

    private async Task AddOtherPlayersAsync(int count)
    {
        List<string?> names = await _avatarsManager.GetNumberOfAvatars(count);
        // The page may have been closed while the names were loading.
        if (!this.IsAlive())
            return;

        // Four avatars keep the full pitch of 132, as 660 / 3 is 220. Twelve get 660 / 11, or 60,
        // and overlap. The lower limit of 1 avoids a division by zero for a single avatar.
        float pitch = Math.Min(AvatarPitch, _otherPlayersAvatarsRoot.SizeDelta.X / Math.Max(1, count - 1));
        // Centres the row on the container: three avatars stand at -132, 0 and 132. With a count
        // of 0 nothing is added.
        for (int i = 0; i < count; i++)
        {
            AsyncAvatar avatar = Templates.Copy(_avatarItemPrefab, _otherPlayersAvatarsRoot, active: true);
            ((UiRect)avatar.Transform).AnchoredPosition = new Vector2((i - ((count - 1) / 2f)) * pitch, 0);
            avatar.Setup(new AvatarInfo(names[i], ""));
        }
    }
}
