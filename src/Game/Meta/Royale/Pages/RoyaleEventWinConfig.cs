/*
 * Builds the page for a won round: the prize window, the player's own row and a section for the
 * other winners. RoyaleEventWinContent receives the parts, fills in the numbers and copies the
 * avatar pattern once for each winner it shows.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

[DataAsset(Name)]
internal static class RoyaleEventWinConfig
{
    public const string Name = "GenericTutorialModalConfig_RoyaleEventWin";

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage("ROYALE_WIN_TITLE");
        var content = page.Add<RoyaleEventWinContent>();
        content._prizePoolSize = ui.PrizeWindow(page, height: 440);

        SceneObject own = ui.Row(page, "Own", new(832, 240), new(0, 0), isOwn: true).SceneObject;
        content._playerAvatar = ui.PlayerAvatar(own, "Avatar", 176, new(-290, 4));
        ui.Label(own, "Caption", "ROYALE_YOUR_SHARE", TextStyle.Heading, new(540, 56), new(100, 64));
        content._winSize = ui.Value(own, "Share", "", TextStyle.Amount with { Size = 100 }, new(540, 120), new(100, -22));

        // Kept as a whole, so that the content can hide it when the player is the only winner.
        SceneObject others = content._otherPlayersSection = ui.Recess(page, "Others", new(832, 276), new(0, -296)).SceneObject;
        content._rewardSharingText = ui.Paragraph(others, "Text", "", TextStyle.Lead, new(780, 96), new(0, 76)).Localized();
        // Avatar centres span at most 660, so with a width of 120 the row takes up to 780 of the
        // section's 832.
        content._otherPlayersAvatarsRoot = (UiRect)ui.Object(others, "Avatars", new(660, 120), new(0, -46)).Transform;
        content._avatarItemPrefab = ui.PlayerAvatar(others, "Winner", 120);
        // Only a pattern for copies, so it must not show itself; each copy is switched on when it
        // is made.
        content._avatarItemPrefab.SceneObject.SetActive(false);
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
