/*
 * Fills the row of a player who can be challenged and passes a press to the callback from Setup,
 * along with the row's anchor for a floating text. One of two buttons shows, depending on whether
 * the player is busy.
 */
using Tilewind.Meta.Trivia.Globe;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Lists;

public sealed class NewChallengePlayerItem : RankedOpponentItem
{
    [Authored]
    internal UiButton _challengeButton = null!;

    [Authored]
    internal UiButton _inactiveButton = null!;

    public void Setup(ChallengeInfo player, Action<ChallengeInfo, Transform> onSelected)
    {
        SetupOpponent(player.PlayerName, player.Avatar, player.Favorite);
        SetupRank(player.PlayerRank, player.ChallengesPlayed);
        // Both buttons report the press, so onSelected also gets players who are already playing
        // or have reached the limit.
        bool isBusy = player.AlreadyPlaying || player.LimitReached;
        _challengeButton.SceneObject.SetActive(!isBusy);
        _inactiveButton.SceneObject.SetActive(isBusy);
        (isBusy ? _inactiveButton : _challengeButton).ReplaceOnClick(() => onSelected(player, _floatingTextAnchor));
    }
}
