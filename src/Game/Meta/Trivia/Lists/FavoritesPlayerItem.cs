/*
 * Fills one row of the players list and reports a press to the callback given to Setup, together
 * with the same FavoritePlayerData object. The Favorite flag decides which buttons show: remove
 * for a favourite, add and discard for a suggestion.
 */
using Tilewind.Backend.Records.Players;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Player;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Lists;

public sealed class FavoritesPlayerItem : RankedOpponentItem
{
    [Authored]
    internal UiButton _removeButton = null!;

    [Authored]
    internal UiButton _addButton = null!;

    [Authored]
    internal UiButton _discardButton = null!;

    public void Setup(FavoritePlayerData player, Action<FavoritePlayerData, FavoriteButton> onButton)
    {
        BCPlayerProfileData profile = player.Profile;
        SetupOpponent(profile.UserName, new AvatarInfo(profile.AvatarUrl, profile.Country), player.Favorite);
        SetupRank(profile.Trophies, player.ChallengesPlayed);
        Bind(_removeButton, FavoriteButton.Remove, player.Favorite);
        Bind(_addButton, FavoriteButton.Add, !player.Favorite);
        Bind(_discardButton, FavoriteButton.Discard, !player.Favorite);

        void Bind(UiButton button, FavoriteButton kind, bool isShown)
        {
            button.SceneObject.SetActive(isShown);
            // The handler is replaced, not added, so Setup can run again on this row for another
            // player without the earlier one being reported too.
            button.ReplaceOnClick(() => onButton(player, kind));
        }
    }
}
