/*
 * Makes and fills one card for a top place prize. Build creates the card during page construction,
 * with its fields already linked but nothing in them. CompetitionEventLeagueRewardsContent later
 * activates the card and calls Setup, which derives the picture key and both text ids from the
 * event's uid and the place.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>The physical prize of one of the first places, with the event's own picture and texts for it.</summary>
public sealed class LeagueTopRewardItem : QzvComponent
{
    [Authored]
    private UiImage _rewardImage = null!;

    [Authored]
    private LocalizedTextPro _rewardTitle = null!;

    [Authored]
    private LocalizedTextPro _rewardSubtitle = null!;

    public static LeagueTopRewardItem Build(UiBuilder ui, SceneObject parent, Vector2 at)
    {
        SceneObject card = ui.Row(parent, "TopPlace", new(276, 120), at).SceneObject;
        // Stays hidden until the content finds a special reward for this place, so an empty card
        // is not seen.
        card.SetActive(false);
        return card.Add<LeagueTopRewardItem>(item =>
        {
            item._rewardImage = ui.EventIcon(card, "Icon", 88, new(-84, 4));
            item._rewardTitle = ui.Label(card, "Title", "", TextStyle.Name, new(164, 48), new(46, 24)).Localized();
            item._rewardSubtitle = ui.Label(card, "Subtitle", "", TextStyle.Small, new(164, 40), new(46, -20)).Localized();
        });
    }

    /// <param name="gameEvent">The event.</param>
    /// <param name="resourceManager">Has its pictures.</param>
    /// <param name="place">Counts from 1.</param>
    public void Setup(CompetitionGameEvent gameEvent, IGameEventResourceManager resourceManager, int place)
    {
        // Place 1 gives the key "place1_reward", which the event's pictures must use.
        string key = $"place{place}_reward";
        resourceManager.ShowSprite(gameEvent.Uid, key, $"place reward '{key}'", _rewardImage);
        // The uid is upper-cased without regard to culture, so the id is the same on all devices.
        // Uid "abc" and place 2 give "GAMEEVENT_ABC_PLACE2_REWARD_TITLE" and the matching
        // "_SUBTITLE".
        string texts = $"GAMEEVENT_{gameEvent.Uid.ToUpperInvariant()}_PLACE{place}_REWARD";
        _rewardTitle.SetTextId($"{texts}_TITLE");
        _rewardSubtitle.SetTextId($"{texts}_SUBTITLE");
    }
}
