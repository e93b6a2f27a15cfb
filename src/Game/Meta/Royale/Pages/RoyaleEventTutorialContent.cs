/*
 * Writes one royale's numbers into the labels that the tutorial page's builder has assigned. Setup
 * is the only entry and sets every label, so a second call simply replaces the texts.
 */
using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>Fills an event's numbers into the page that explains it.</summary>
public sealed class RoyaleEventTutorialContent : QzvComponent
{
    private const string PlayersCountLocId = "GameEvent_royal_info_players_count";
    private const string WinYourShareLocId = "GameEvent_royal_info_win_your_share";

    [Authored]
    internal LocalizedTextPro _eventNameText = null!;

    [Authored]
    internal LocalizedTextPro _playersCountText = null!;

    [Authored]
    internal UiText _prizePoolText = null!;

    [Authored]
    internal LocalizedTextPro _winDescriptionText = null!;

    [Authored]
    internal LocalizedTextPro _challengeText = null!;

    public void Setup(RoyaleEvent royale)
    {
        // The title is already finished text, whereas the captions below are given as text ids
        // with their arguments.
        _eventNameText.SetRawText(royale.MainTitle);
        _playersCountText.SetTextId(PlayersCountLocId, [royale.TotalPlayers]);
        // Plain digits, without the currency format of the other pages: 10000 shows as "10000".
        _prizePoolText.Text = royale.PrizePoolSize.ToString(CultureInfo.InvariantCulture);
        _winDescriptionText.SetTextId(WinYourShareLocId, [royale.PrizePoolSize]);
        _challengeText.SetTextId(RoyaleEvent.ChallengeTextLocId);
    }
}
